namespace QModules.ChilliConnect;

/// <summary>One kind of data on the backend: what to ask for, and what to do with the answer or without one.</summary>
public abstract class ACloudDataRequester
{
    public abstract string methodName { get; }

    /// <summary>Where the answer stands in the reply.</summary>
    public abstract string returnObjectData { get; }

    public virtual Dictionary<string, string> extraData { get; } = [];
    public virtual string extraDataAsString => "";

    public abstract Task HandleFailure();

    public abstract Task ParseData(MultiTypeDictionary data);
}

public abstract class ACloudDataGetter : ACloudDataRequester;
