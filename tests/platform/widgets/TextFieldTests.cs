/*
 * Types into a focused text field and checks editing keys, the length limit, composed input,
 * selection and the end of typing. The constructor shows the field and taps it, so every test
 * starts with the keyboard going to it.
 */
namespace Tavo.Tests;

public sealed class TextFieldTests : InputTest
{
    readonly TextField field = new() { Limit = 12 };

    public TextFieldTests()
    {
        Show(field);
        TapAt(0, 0);
    }

    /// <summary>
    /// The final "_" marks the caret or replaces the selection. The emoji needs two chars where one
    /// is left and is dropped whole; in the last case the field is full, so the mark is dropped.
    /// </summary>
    [Theory]
    [InlineData("one two", "Left Left", "one t_wo")]
    [InlineData("one two", "Control+Backspace", "one _")]
    [InlineData("one two", "Home Shift+Right Shift+Right", "_e two")]
    [InlineData("one two", "Control,Shift+Left Control+X Home Control+V", "two_one ")]
    [InlineData("one", "Control+A", "_")]
    [InlineData("a\U0001F600", "Backspace", "a_")]
    [InlineData("a\nb", "End", "a b_")]
    [InlineData("12345678901\U0001F600", "End", "12345678901_")]
    [InlineData("1234567890123", "Home", "123456789012")]
    public void KeysEditByWholeCharactersWithinTheLimit(string typed, string strokes, string withMarkAtCaret)
    {
        Driver.Type(typed);
        // The last part is the key; a list such as "Control,Shift" parses into combined flags.
        foreach (var parts in strokes.Split(' ').Select(stroke => stroke.Split('+')))
            Stroke(Enum.Parse<Key>(parts[^1]), parts.Length > 1 ? Enum.Parse<KeyModifiers>(parts[0]) : KeyModifiers.None);
        Driver.Type("_");
        Assert.Equal(withMarkAtCaret, field.Text);
    }

    [Fact]
    public void ComposedTextCountsOnlyOnceItIsCommitted()
    {
        List<string> submitted = [];
        field.Submitted += submitted.Add;
        Input.Compose("ni");
        Stroke(Key.Enter);
        Assert.Equal("", field.Text);

        Driver.Type("に");
        Stroke(Key.Enter);
        Assert.Equal(["に"], submitted);
    }

    [Fact]
    public void ADoubleClickSelectsAWordAndAPressElsewhereEndsTheTyping()
    {
        field.Text = "one two";
        // Keeps the constructor's tap from counting towards the double click.
        Driver.Wait(1);
        TapAt(-155, 0);
        TapAt(-155, 0);
        Driver.Type("just");
        Assert.NotNull(Input.TextArea);

        TapAt(0, 300);
        Driver.Type("lost");
        Assert.Null(Input.TextArea);
        Assert.Equal("just two", field.Text);
    }
}
