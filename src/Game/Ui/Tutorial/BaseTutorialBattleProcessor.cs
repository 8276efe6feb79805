namespace Mirelo;

/// <summary>Leads the player through a battle of the tutorial.</summary>
public class BaseTutorialBattleProcessor : BaseTutorialProcessor
{
    public virtual bool IsEnabledForTutorial(SpellID spellId) => true;

    /// <summary>The battle is over, whoever won: the stage is done.</summary>
    public virtual void OnPlayerWin()
    {
    }
}
