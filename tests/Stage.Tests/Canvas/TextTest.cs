using System.Numerics;

namespace Cairnfall.Stage.Tests;

public class TextTest
{
    [Theory]
    [InlineData("<color=#FF0000>Deal</color> 15%", "Deal 15%")]
    [InlineData("<color=#FF000080>Deal</color> 15%", "Deal 15%")]
    [InlineData("<color=yellow>Deal <color=\"black\">15</color>%</color>", "Deal 15%")]
    [InlineData("Deal <alpha=#88>15%", "Deal 15%")]
    [InlineData("Deal <size=40>15</size>%", "Deal 15%")]
    public void Tags_take_no_room(string tagged, string plain) => Assert.Equal(Measure(plain, 40), Measure(tagged, 40));

    [Theory]
    [InlineData("a < b")]
    [InlineData("<b>bold</b>")]
    [InlineData("<color=nocolor>x")]
    [InlineData("<size=>x")]
    public void What_is_no_tag_is_shown(string text)
    {
        var block = new TextBlock();
        block.Set(text, 40);
        Assert.Equal(text.Length, block.Letters.Count);
    }

    [Fact]
    public void Colours_nest_and_a_dimmed_part_ends_with_its_colour()
    {
        var block = new TextBlock();
        block.Set("a<color=white>b<color=#0000FF40>c</color>d<alpha=#80>e</color>f<size=80>g", 40, 0, 0, 22);

        Color? white = Color.White;
        Assert.Equal([null, white, Color.Hex(0x0000FF), white, white, null, null], block.Letters.Select(letter => letter.Color));
        Assert.Equal([1, 1, 0.25f, 1, 0.5f, 1, 1], block.Letters.Select(letter => MathF.Round(letter.Alpha, 2)));
        Assert.Equal(80, block.Letters[^1].Size);
    }

    [Fact]
    public void Long_texts_break_at_spaces_and_keep_their_tags()
    {
        var (one, width) = (Measure("Complete", 40), Measure("Complete <", 40).X);
        var block = new TextBlock();
        block.Set("Complete <color=white>Complete Complete</color>\nComplete", 40, width);

        Assert.Equal(4 * one.Y, block.Size.Y, 3);
        Assert.Equal(one.X, block.Size.X, 3);
        Assert.Equal(16, block.Letters.Count(letter => letter.Color is not null && letter.Glyph.Cell is not null));
    }

    [Fact]
    public void No_letter_is_smaller_than_a_fiftieth_of_the_window()
    {
        using var stand = new Stand(1024, 576);
        var label = stand.Canvas.Rect.AddLabel("Tiny", "12", 4);
        Assert.True(label.Wish.Y / TextBlock.LineHeight * stand.Canvas.ScaleFactor >= 576 * 0.02f);
    }

    [Fact]
    public void A_template_can_be_filled_twice()
    {
        using var stand = new Stand();
        var label = stand.Canvas.Rect.AddLabel("Count", "{0} / {1:0.0}");
        label.Fill(3, 4.25f);
        label.Fill(7, 2.5f);
        Assert.Equal("7 / 2.5", label.Text);
    }

    private static Vector2 Measure(string text, float size)
    {
        var block = new TextBlock();
        block.Set(text, size);
        return block.Size;
    }
}
