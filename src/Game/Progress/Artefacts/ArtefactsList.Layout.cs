/*
 * Lays out the cards from the top down. FillArtefacts clears the container and hands each group
 * that isn't empty to FillGroup, which places the title and cuts the artefacts into rows for
 * FillRow. They share two running numbers: m_totalHeight is where the last title or row went,
 * m_yOffset the step from there to the next. With positive spacings both run negative, as y falls
 * on the way down.
 */
namespace Mirelo;

public partial class ArtefactsList
{
    /// <summary>Where the next thing goes, as a way down from the container's top.</summary>
    private float m_totalHeight;
    /// <summary>
    /// PutAt reads this step without using it up, so all cards of a row get the same height;
    /// FillGroup adds it to m_totalHeight afterwards.
    /// </summary>
    private float m_yOffset;

    private void FillArtefacts(List<ArtefactGroup> groups)
    {
        m_artefactContainer.Object.DestroyChildren();
        m_yOffset = m_totalHeight = 0;
        foreach (var group in groups)
            if (group.artefactsData.Count > 0)
                FillGroup(group, GetLayoutSettings(group.groupLocalizationId));
        // The step left after the last row stays as room below it. With title spacing 50, margin
        // 20, title to element 100, vertical spacing 120 and 3 columns, 4 cards put the title at
        // -70 and rows at -170 and -290, so the height is 410.
        m_artefactContainer.Size = m_artefactContainer.Size with { Y = -(m_totalHeight + m_yOffset) };
    }

    private void FillGroup(ArtefactGroup group, LayoutSettings layout)
    {
        var isFirst = m_totalHeight == 0;
        m_yOffset = -layout.verticalTitleSpacing - (isFirst ? layout.verticalMargin : 0);
        var title = m_artefactGroupTitle.Instantiate(m_artefactContainer.Object);
        title.Init(group.groupLocalizationId);
        PutAt(title, m_artefactContainer.Size.X * 0.5f);
        m_totalHeight += m_yOffset;
        m_yOffset = -layout.verticalTitleToElementSpacing;

        var columns = layout.columns > 0 ? layout.columns : group.artefactsData.Count;
        foreach (var row in group.artefactsData.Chunk(columns))
        {
            FillRow(group, row, layout);
            m_totalHeight += m_yOffset;
            // A shorter row is the last one, so the step needn't change for it.
            if (row.Length == layout.columns)
                m_yOffset = -layout.verticalSpacing;
        }
    }

    private void FillRow(ArtefactGroup group, ArtefactData[] row, LayoutSettings layout)
    {
        var withBar = IsUnlockedGroup(group);
        // Counts only this row's cards, so a short last row is centred by itself: width 1000,
        // spacing 200 and no margin put 3 cards at 300, 500 and 700, but 2 at 400 and 600.
        var left = (m_artefactContainer.Size.X - (layout.horizontalMargin + layout.horizontalSpacing * (row.Length - 1))) * 0.5f;
        for (var i = 0; i < row.Length; i++)
        {
            var card = (withBar ? m_artefactButtonVisual : m_artefactButtonVisualNoBar).Instantiate(m_artefactContainer.Object);
            card.InitButton(row[i].id, ArtefactManager.Instance.IsArtefactUnlocked(row[i].id), this, m_specificGub, m_gubRaceId,
                GetDisplayOptionsFromGroup(group));
            PutAt(card, left + layout.horizontalMargin + layout.horizontalSpacing * i);
            card.Object.LocalScale = layout.scale;
        }
    }

    private void PutAt(Component element, float x)
    {
        var rect = element.Object.UiRect!;
        rect.AnchorMin = rect.AnchorMax = Anchor.TopLeft;
        rect.AnchoredPosition = new Vector2(x, m_totalHeight + m_yOffset);
    }

    private LayoutSettings GetLayoutSettings(string groupId)
    {
        if (m_layoutSettings.Find(settings => settings.groupNameList.Contains(groupId)) is { } found)
            return found.layoutSettings;
        QDebug.LogError($"No LayoutSettings found for group {groupId}");
        // Zero columns make FillGroup put the whole group in one row.
        return default;
    }

    public class GroupLayoutSettings
    {
        public List<string> groupNameList = [];
        public LayoutSettings layoutSettings;
    }

    public struct LayoutSettings
    {
        public int columns;
        public float verticalTitleSpacing;
        public float verticalTitleToElementSpacing;
        public float horizontalSpacing;
        public float verticalSpacing;
        public float verticalMargin;
        public float horizontalMargin;
        public Vector2 scale;
    }
}
