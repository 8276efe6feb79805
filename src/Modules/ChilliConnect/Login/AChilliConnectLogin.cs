namespace QModules.ChilliConnect;

/// <summary>One way of making oneself known. However many ask for it at once, there is one request; after a failure the next one asks anew.</summary>
public abstract class AChilliConnectLogin(ChilliConnectSdk chilliSdk)
{
    protected readonly ChilliConnectSdk chilliSdk = chilliSdk;

    private Task<LoginResult>? m_completion;

    public async Task<LoginResult> Login()
    {
        m_completion ??= LoginInternal();
        try
        {
            var result = await m_completion;
            if (!result.wasSuccessful)
                m_completion = null;
            return result;
        }
        catch
        {
            m_completion = null;
            throw;
        }
    }

    protected abstract Task<LoginResult> LoginInternal();
}
