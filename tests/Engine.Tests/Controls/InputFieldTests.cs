/*
 * Drives one text field on a test page with simulated taps, keys, clipboard and frames, and checks
 * the text, caret, label and notices it ends with. The constructor builds the page, makes the
 * field called Name and writes its notices into one list, so that their order can be compared too.
 * xUnit makes a new instance for each case, so page, field and list start fresh, and Dispose
 * closes the page. Key sequences are written as short words that Do turns into strokes or typed
 * text.
 */
namespace LudoMivel.Engine.Tests.Controls;

public sealed class InputFieldTests : IDisposable
{
    const KeyModifiers Shift = KeyModifiers.Shift, Command = KeyModifiers.Command, Word = KeyModifiers.Word;

    readonly Page page = new();
    readonly InputField field;
    readonly List<string> told = [];

    public InputFieldTests()
    {
        field = Make("Name", 700);
        field.Changed.Add(text => told.Add($"changed {text}"));
        field.Submitted.Add(text => told.Add($"submitted {text}"));
        field.Focused.Add(() => told.Add("focused"));
        field.Blurred.Add(() => told.Add("blurred"));
    }

    /// <summary>
    /// The bar in the wanted text marks the caret. "Awa &lt; &lt; é" types three letters, steps
    /// from 3 back to 1 and inserts there: Aé|wa. "Jallow s&lt; s&lt; x home v" selects "ow"
    /// backwards, cuts it and pastes it in front of "Jall". The family emoji consists of several
    /// code points but must count as one step for the arrow and one for Backspace.
    /// </summary>
    [Theory]
    [InlineData("Awa", "Awa|")]
    [InlineData("Awa < < é", "Aé|wa")]
    [InlineData("Awa << <", "A|wa")]
    [InlineData("Awa home del", "|wa")]
    [InlineData("Awa ⌫ ⌫", "A|")]
    [InlineData("Fatou-Jallow w⌫", "Fatou-|")]
    [InlineData("Jallow s< s< x home v", "ow|Jall")]
    [InlineData("Jallow s< s< c end v v", "Jallowowow|")]
    [InlineData("Ali all Ben", "Ben|")]
    [InlineData("👨‍👩‍👧 < end ⌫", "|")]
    [InlineData("á ⌫", "|")]
    public void Keys_change_the_text_at_the_caret(string keys, string wanted)
    {
        Hand.Tap("Name");
        Do(keys);
        Assert.Equal(wanted, field.Text.Insert(field.Caret, "|"));
        // The label is a separate object, so it could lag behind the text even when the text
        // itself is right.
        Assert.Equal(field.Text, field.Label!.Text);
    }

    [Fact]
    public void Escape_leaves_the_field_first_and_then_the_page()
    {
        var pressed = 0;
        // The handler returns true, as the count is at least 1 after its own increment. The first
        // Back must be used up by leaving the field, so it never gets here; the second one does.
        App.Back.Add(field, 0, () => ++pressed > 0);
        Hand.Tap("Name");
        Do("Awa");
        Hand.Back();
        Assert.Equal((false, "Awa", 0), (field.IsFocused, field.Text, pressed));
        Hand.Back();
        Assert.Equal(1, pressed);
    }

    /// <summary>
    /// Unfit characters are dropped one by one instead of the whole input being refused. "-12a.5-"
    /// keeps the minus only at the front and gives -125; in "1,25.7 D" the comma becomes the
    /// decimal point and the later point is dropped, giving 1.257; the second @ of an address goes
    /// too. A line break becomes a space in a field of one line.
    /// </summary>
    [Theory]
    [InlineData(FieldKind.Any, "a\tb\nc", "a\tb c")]
    [InlineData(FieldKind.WholeNumber, "-12a.5-", "-125")]
    [InlineData(FieldKind.DecimalNumber, "1,25.7 D", "1.257")]
    [InlineData(FieldKind.LettersAndDigits, "AB-12 é", "AB12é")]
    [InlineData(FieldKind.Email, "a b@c@d.gm", "ab@cd.gm")]
    public void A_field_takes_only_what_it_is_for(FieldKind kind, string typed, string kept)
    {
        field.Accepts = kind;
        Hand.Tap("Name");
        // The same text goes in twice, first pasted as a whole and then typed, since both ways
        // must keep the same characters. The field is emptied in between.
        App.Device.Clipboard.Text = typed;
        Hand.Press(Key.V, Command);
        Assert.Equal(kept, field.Text);
        Hand.Fill("Name", "");
        Hand.Type(typed.ReplaceLineEndings(" "));
        Assert.Equal(kept, field.Text);
    }

    [Fact]
    public void Its_notices_come_once_each_and_in_order()
    {
        Hand.Tap("Name");
        Hand.Type("Jo");
        // Neither this nor the next line may add a notice: the silent change tells nobody, and the
        // assignment after it sets the text that is already there. Only "Joey" is a change again.
        field.SetSilently("Joe");
        field.Text = "Joe";
        field.Text = "Joey";
        Hand.Press(Key.Enter);
        // Enter leaves the field before it submits, so a listener to Submitted finds it already
        // blurred.
        Assert.Equal(["focused", "changed J", "changed Jo", "changed Joey", "blurred", "submitted Joey"], told);
        Assert.Null(App.Input.TextArea);
    }

    [Fact]
    public void A_limit_holds_for_typing_pasting_and_code()
    {
        field.Limit = 4;
        Hand.Tap("Name");
        Hand.Type("abcdef");
        Assert.Equal("abcd", field.Text);
        field.Text = "123456";
        Assert.Equal("1234", field.Text);
        // The thumb takes two UTF-16 units, so the whole would be 5 long with a limit of 4.
        // Cutting at 4 would leave half a surrogate pair; the emoji has to go entirely, which
        // leaves "abc".
        App.Device.Clipboard.Text = "abc👍";
        Hand.Press(Key.A, Command);
        Hand.Press(Key.V, Command);
        Assert.Equal("abc", field.Text);
    }

    [Fact]
    public void A_password_is_shown_as_dots_and_not_copied()
    {
        field.Accepts = FieldKind.Password;
        Hand.Fill("Name", "secret");
        Assert.Equal("••••••", field.Label!.Text);
        // A known text in the clipboard shows whether the copy was refused: had it gone through,
        // "before" would be overwritten.
        App.Device.Clipboard.Text = "before";
        Hand.Press(Key.A, Command);
        Hand.Press(Key.C, Command);
        Assert.Equal("before", App.Device.Clipboard.Text);
    }

    [Fact]
    public void A_read_only_field_can_be_copied_but_not_written()
    {
        // The text is set before the field is locked. Backspace with everything selected must
        // change nothing, while copying the same selection still works.
        field.Text = "R-2041";
        field.ReadOnly = true;
        Hand.Tap("Name");
        Hand.Press(Key.A, Command);
        Hand.Press(Key.Backspace);
        Hand.Press(Key.C, Command);
        Assert.Equal(("R-2041", "R-2041"), (field.Text, App.Device.Clipboard.Text));
        // A tap on a read-only field must not open a text area, as there is nothing to type.
        Assert.Null(App.Input.TextArea);
    }

    [Fact]
    public void The_caret_stays_in_sight_and_the_finger_places_it()
    {
        Hand.Tap("Name");
        Hand.Type("A long name that finds no room in the field at all");
        Hand.Frame();
        var area = App.Input.TextArea!.Value;
        // The field reaches from x = 100 to 400, and the text is longer than that. The caret at
        // its end must therefore be scrolled to just inside the right edge.
        Assert.InRange(area.Max.X, 380, 400.1f);
        Hand.TapAt(new(102, 750));
        // The text is still scrolled to its end, so a tap at the left edge hits a letter in the
        // middle of its 50 characters, not the first. After Home the same tap gives 0.
        Assert.InRange(field.Caret, 10, 45);
        Hand.Wait(1);
        Hand.Press(Key.Home);
        Assert.InRange(App.Input.TextArea!.Value.X, 98, 102);
        Hand.TapAt(new(102, 750));
        Assert.Equal(0, field.Caret);
        // The double tap selects the word under it, "name", so that typing replaces just that
        // word.
        Hand.DoubleTap("Name");
        Hand.Type("My");
        Assert.StartsWith("A long My that finds", field.Text);
    }

    [Fact]
    public void Many_lines_are_walked_through_by_the_arrows()
    {
        // With many lines, Enter breaks the line instead of submitting. From the end of "second"
        // the caret goes up, to the line's start for "a", then down and to the line's end for "b".
        field.ManyLines = true;
        field.Box.SetHeight(200);
        Hand.Tap("Name");
        Hand.Type("first");
        Hand.Press(Key.Enter);
        Hand.Type("second");
        Do("up home a down end b");
        Assert.Equal("afirst\nsecondb", field.Text);
    }

    [Fact]
    public void Tab_leads_through_the_fields_of_a_page()
    {
        var second = Make("Phone", 500);
        // A field that cannot be used is left out of the round, so Tab on the second field leads
        // back to the first.
        Make("Locked", 300).Interactable = false;
        Hand.Tap("Name");
        Hand.Press(Key.Tab);
        Assert.True(second.IsFocused);
        Hand.Press(Key.Tab);
        Assert.True(field.IsFocused);
        // Focus must not stay on a field whose node is switched off.
        field.Node.Active = false;
        Assert.False(field.IsFocused);
    }

    [Fact]
    public void The_placeholder_shows_while_nothing_is_written()
    {
        field.Placeholder = Page.Area(field.Node, "Hint", 0, 0, 10, 10).Get<Picture>();
        Assert.True(field.Placeholder!.Enabled);
        // A silent change raises no notice, yet must still hide the placeholder, so the
        // placeholder cannot depend on Changed.
        field.SetSilently("x");
        Assert.False(field.Placeholder.Enabled);
    }

    public void Dispose() => page.Dispose();

    /// <summary>
    /// Builds a field 300 wide and 100 high with its left edge at x = 100. The label fills it and
    /// is aligned left, which the caret positions in the tests rely on.
    /// </summary>
    InputField Make(string name, float y)
    {
        var node = page.Area(name, 100, y, 300, 100);
        var made = node.Add<InputField>();
        made.Label = new Node("Text", node).Add<Label>();
        made.Label.Box.Stretch();
        made.Label.Align = TextAlign.Left;
        return made;
    }

    /// <summary>
    /// Splits at spaces and plays each word: a known one is pressed as a key, any other is typed.
    /// Typed text can therefore hold no space, nor be a word from the table such as "end" or "c".
    /// </summary>
    static void Do(string keys)
    {
        foreach (var key in keys.Split(' '))
        {
            (Key Key, KeyModifiers With)? stroke = key switch
            {
                "<" => (Key.Left, default),
                "<<" => (Key.Left, default),
                "s<" => (Key.Left, Shift),
                "⌫" => (Key.Backspace, default),
                "w⌫" => (Key.Backspace, Word),
                "del" => (Key.Delete, default),
                "home" => (Key.Home, default),
                "end" => (Key.End, default),
                "up" => (Key.Up, default),
                "down" => (Key.Down, default),
                "all" => (Key.A, Command),
                "c" => (Key.C, Command),
                "x" => (Key.X, Command),
                "v" => (Key.V, Command),
                _ => null,
            };
            if (stroke is { } one) Hand.Press(one.Key, one.With);
            else Hand.Type(key);
        }
    }
}
