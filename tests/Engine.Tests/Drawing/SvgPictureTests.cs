/*
 * Feeds SvgPicture.Read small documents that each hold one thing it refuses, and demands that the
 * message of the exception names it; the exception's type is left open.
 */
namespace Engine.Tests;

public class SvgPictureTests
{
    /// <summary>
    /// The first row leaves this out to provoke the viewBox error; the others need it so that their
    /// own fault is the one reported.
    /// </summary>
    private const string Size = "viewBox='0 0 9 9'";

    /// <summary>As drawing programs write it. What would only look wrong has to be told by its name.</summary>
    [Theory]
    [InlineData("", "<rect width='9' height='9'/>", "viewBox")]
    [InlineData(Size, "<rect style='fill:#F00' width='9' height='9'/>", "style")]
    [InlineData(Size, "<defs><style>.a{fill:#F00}</style></defs><rect class='a' width='9' height='9'/>", "class")]
    [InlineData(Size, "<defs><mask id='m'/></defs><g mask='url(#m)'/>", "mask")]
    [InlineData(Size, "<defs><linearGradient id='a' xlink:href='#b' xmlns:xlink='http://www.w3.org/1999/xlink'/></defs>", "href")]
    [InlineData(Size, "<text>A</text>", "text")]
    [InlineData(Size, "<path d='M0 0 up'/>", "M0 0 up")]
    public void WhatItCantDrawIsNamed(string head, string content, string name) =>
        Assert.Contains(name, Assert.ThrowsAny<Exception>(() => SvgPicture.Read($"<svg {head}>{content}</svg>")).Message);
}
