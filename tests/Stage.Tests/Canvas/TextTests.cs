using System.Numerics;

namespace Cairnfall.Stage.Tests;

public class TextTests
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
        => Assert.Equal(text.Sum(letter => Measure($"{letter}", 40).X), Measure(text, 40).X, 2);

    [Fact]
    public void Colours_nest_and_a_dimmed_part_ends_with_its_colour()
    {
        var (tags, moods) = (new TextTags(), new List<string>());
        tags.Start(40);
        var text = "a<color=white>b<color=#0000FF40>c</color>d<alpha=#80>e</color>f<size=80>g</size>h";
        for (var i = 0; i < text.Length; i++)
        {
            var length = tags.Read(text.AsSpan(i));
            if (length == 0)
                moods.Add($"{text[i]} {Name(tags.Now.Color)} {tags.Now.Alpha:0.00} {tags.Now.Size}");
            else
                i += length - 1;
        }
        Assert.Equal(["a own 1.00 40", "b white 1.00 40", "c blue 0.25 40", "d white 1.00 40", "e white 0.50 40", "f own 1.00 40",
            "g own 1.00 80", "h own 1.00 40"], moods);

        static string Name(Color? color) => color is null ? "own" : color == Color.White ? "white" : "blue";
    }

    [Fact]
    public void Long_texts_break_at_spaces()
    {
        var (one, width) = (Measure("Complete", 40), Measure("Complete <", 40).X);
        var block = new TextBlock();
        block.Set("Complete <color=white>Complete Complete</color>\nComplete", 40, width);

        Assert.Equal(4 * one.Y, block.Size.Y, 3);
        Assert.Equal(one.X, block.Size.X, 3);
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
