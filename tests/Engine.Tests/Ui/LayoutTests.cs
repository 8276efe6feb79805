/*
 * Checks the sizes and places that columns, rows and grids give their children. Most tests build a
 * small tree on the canvas, call Layout.Rebuild on the container and compare exact numbers; the
 * last one lets frames pass instead, to see when a layout runs by itself. Positions are measured
 * from the middle of the container, with y pointing up.
 */
namespace Engine.Tests;

public class LayoutTests : UiTest
{
    [Fact]
    public void AColumnStacksActiveChildrenFromTheTopAndFitsThem()
    {
        var column = Canvas.AddColumn(10);
        // The order is left, bottom, right, top. Width is 5 + 100 + 7 = 112, height 6 + 40 + 10 +
        // 20 + 8 = 84. The first child's middle is at 42 - 8 - 20 = 14, the second's at 14 - 20 -
        // 10 - 10 = -26.
        column.Padding = new Border(5, 6, 7, 8);
        var first = column.AddRect().Size(100, 40);
        // Inactive, ignored and destroyed children take neither room nor spacing. Any of these
        // would blow the column up to 300.
        column.AddRect().Size(300, 300).Object.SetActive(false);
        column.AddRect().Size(300, 300).Object.Add<LayoutItem>().Ignored = true;
        column.AddRect().Size(300, 300).Object.Destroy();
        var second = column.AddRect().Size(60, 20);

        Layout.Rebuild(column.Object);

        Assert.Equal(new Vector2(112, 84), column.UiRect.Size);
        Assert.Equal(new Vector2(-1, 14), first.Object.LocalPosition);
        Assert.Equal(new Vector2(-1, -26), second.Object.LocalPosition);
    }

    [Fact]
    public void ATextInAColumnWrapsAtItsWidthAndPushesTheNextOneDown()
    {
        var column = Canvas.AddColumn();
        column.Width(300).StretchAcross = true;
        // StretchAcross overrules the 900, and the height has to be taken from the text as wrapped
        // at 300.
        var text = column.AddLabel("some words that need more than one line of this narrow column", new TextStyle { Size = 30 }).Width(900);
        var below = column.AddRect().Size(10, 10);

        Layout.Rebuild(column.Object);

        Assert.Equal(300, text.UiRect.Size.X);
        Assert.True(text.LineCount > 2);
        Assert.Equal(text.TextSize.Y + 10, column.UiRect.Size.Y, 0.01f);
        // The lower edge of the column plus half the height of the last child, so it sits right at
        // the bottom.
        Assert.Equal(-column.UiRect.Size.Y / 2 + 5, below.Object.LocalPosition.Y, 0.01f);
    }

    [Fact]
    public void ARowGivesItsRestToWhoStretches()
    {
        var row = Canvas.AddRow(20).Size(500, 100);
        row.AddRect().Size(80, 50);
        var stretched = row.AddRect().Size(1, 50);
        stretched.Object.Add<LayoutItem>().Stretch = 1;

        Layout.Rebuild(row.Object);

        // 500 - 80 - 20 of spacing leaves 400.
        Assert.Equal(400, stretched.Size.X);
    }

    [Fact]
    public void AGridFillsRowsFromTheTopLeft()
    {
        var grid = Canvas.AddGrid(2, new Vector2(100, 50), new Vector2(10, 20));
        var cells = Enumerable.Range(0, 3).Select(_ => grid.AddRect()).ToArray();

        Layout.Rebuild(grid.Object);

        // Two cells and a gap: 2 * 100 + 10 wide, 2 * 50 + 20 high. Cell middles are therefore 55
        // and 35 from the centre.
        Assert.Equal(new Vector2(210, 120), grid.UiRect.Size);
        Assert.Equal([new(-55, 35), new(55, 35), new(-55, -35)], cells.Select(cell => cell.Object.LocalPosition));

        grid.CentersLastRow = true;
        Layout.Rebuild(grid.Object);
        Assert.Equal([new(-55, 35), new(55, 35), new(0, -35)], cells.Select(cell => cell.Object.LocalPosition));
    }

    [Fact]
    public void WhatIsMovedAfterwardsStaysUntilTheListChanges()
    {
        var row = Canvas.AddRow();
        var item = row.AddRect().Size(50, 50);
        Player.Frame();

        // A frame without changes must not lay the row out again, or anything that animates an
        // item would be undone. Adding a child does, and puts y back to 0.
        item.AnchoredPosition = new Vector2(0, 33);
        Player.Frame();
        Assert.Equal(33, item.AnchoredPosition.Y);

        row.AddRect().Size(50, 50);
        Player.Frame();
        Assert.Equal(0, item.AnchoredPosition.Y);
    }
}
