using System.Collections;

namespace Mirelo;

/// <summary>After the first reward: have a look at your Gub.</summary>
public class Tutorial3MenuProcessor2 : BaseTutorialMenuProcessor
{
    protected override IEnumerator StartTutorial() => GubSelectionStep();
}

/// <summary>After the second one.</summary>
public class Tutorial7MenuProcessor2 : BaseTutorialMenuProcessor
{
    protected override IEnumerator StartTutorial() => GubSelectionStep();
}

/// <summary>After the third one, which has brought another Gub to who has done the mission for it.</summary>
public class Tutorial9MenuProcessor2 : BaseTutorialMenuProcessor
{
    protected override IEnumerator StartTutorial() => GubSelectionStep(withTooltip: MetagameInfo.Instance.PlayerProgress.NumUnlockedGubs > 1);
}

/// <summary>From all Gubs to the page of one.</summary>
public class Tutorial4MenuProcessor : BaseTutorialMenuProcessor
{
    protected override IEnumerator StartTutorial() => GubDetailsStep();
}

/// <summary>The same before the second training.</summary>
public class Tutorial7MenuProcessorGubUpgrade : BaseTutorialMenuProcessor
{
    protected override IEnumerator StartTutorial() => GubDetailsStep();
}

/// <summary>The first training.</summary>
public class Tutorial4MenuProcessor2 : BaseTutorialMenuProcessor
{
    public GubRaceID m_gubRaceId = GubRaceID.Origin;

    protected override IEnumerator StartTutorial() => GubTrainingStep(m_gubRaceId);
}

/// <summary>The second one.</summary>
public class Tutorial7MenuProcessorInfoScreen : BaseTutorialMenuProcessor
{
    public GubRaceID m_gubRaceId = GubRaceID.Origin;

    protected override IEnumerator StartTutorial() => GubTrainingStep(m_gubRaceId);
}

/// <summary>Into the third battle.</summary>
public class Tutorial5MenuProcessor : BaseTutorialMenuProcessor
{
    protected override IEnumerator StartTutorial() => PlayStep();
}

/// <summary>Into the fourth one.</summary>
public class Tutorial7MenuProcessorGoToPlay : BaseTutorialMenuProcessor
{
    protected override IEnumerator StartTutorial() => PlayStep();
}
