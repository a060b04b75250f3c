/*
 * Covers how labels are sized, styled and cleaned of characters that cannot be drawn. Much of it
 * depends on the node's name, so most tests pass a name to Show, which builds a fresh scene with
 * the label inside a panel, and then apply one helper to that label.
 */
namespace LudoMivel.Game.Tests.UiArea;

public sealed class TextTests : IDisposable
{
    readonly TestApp app = new();

    /// <summary>
    /// Text grows towards a minimum that depends on the name, as far as the 40 high box lets it.
    /// Three lines get 13.33 each, which holds size 11.49 instead of 14. Four lines would need less
    /// than 10, but the design size is the floor, and a design size of 18 is left alone.
    /// </summary>
    [Theory]
    [InlineData("RowHint", "one line", 10, 14)]
    [InlineData("RowHint", "one\ntwo\nthree", 10, 11.49f)]
    [InlineData("Caption", "one line", 10, 12)]
    [InlineData("Caption", "one\ntwo\nthree\nfour", 10, 10)]
    [InlineData("Caption", "one line", 18, 18)]
    [InlineData("MenuIcon", "@", 10, 36)]
    public void SmallTextGrowsAsFarAsItsRoomAllows(string name, string words, float designSize, float size)
    {
        var text = Show(name, words);
        text.Box.SetHeight(40);
        ReadableTypography.Apply(text, designSize, unit: 1);
        Assert.Equal(size, text.Size, 0.01f);
    }

    /// <summary>
    /// The name decides, and a part of it is not enough: CopyButton keeps its bold although Copy
    /// loses it, and CardSubtitle counts as prose although Title does not.
    /// </summary>
    [Theory]
    [InlineData("Copy", true)]
    [InlineData("CopyButton", false)]
    [InlineData("CardSubtitle", true)]
    [InlineData("Title", false)]
    public void ProseIsNeverBold(string name, bool isProse)
    {
        var text = Show(name, "words");
        text.Font = Font.Bold;
        ReadableTypography.Apply(text, 12, unit: 1);
        Assert.Equal(isProse ? Font.Regular : Font.Bold, text.Font);
    }

    /// <summary>Layouts style their texts in every frame.</summary>
    [Fact]
    public void StylingAgainCostsNothing()
    {
        var hint = Show("Hint", "words");
        // Only the second pass is judged, since drawing begins anew before it. Setting the same
        // font and size again must not ask for another frame.
        for (var pass = 0; pass < 2; pass++)
        {
            app.Step();
            App.Frame.BeginDrawing();
            ActivityPrototypeLayout.Style(hint, Font.Bold, size: 10, unit: 2.5f);
        }
        Assert.False(App.Frame.NeedsDrawing);
    }

    /// <summary>
    /// The role replaces the red but keeps the alpha of 0.5, so a label that is fading does not
    /// jump to full strength.
    /// </summary>
    [Fact]
    public void RoleKeepsItsSizeOnTheScreen()
    {
        var text = Show("Title", "Play");
        text.Node.Parent!.Box.Scale = new Vector2(2);
        text.Node.Add<AppTextStyle>().Role = AppTextRole.PageTitle;
        text.Color = new Color(1, 0, 0, 0.5f);
        app.Step();
        Assert.Equal((30f, Font.Bold, AppVisualPalette.Text.WithAlpha(0.5f)), (text.MaxSize, text.Font, text.Color));
    }

    /// <summary>
    /// When nothing drawable is left, the name picks the substitute: PLAY FREE, a bullet, GIFT or
    /// an empty text. PlayerName is returned untouched, and null stays null. Trailing space goes
    /// with the removed signs, and the kicker is also put in capitals.
    /// </summary>
    [Theory]
    [InlineData("PromoKicker", "🧩 new game", "NEW GAME")]
    [InlineData("PromoKicker", "🧩", "PLAY FREE")]
    [InlineData("Title", "You won 🏆", "You won 🏆")]
    [InlineData("Title", "You won 🧩☂️", "You won")]
    [InlineData("MenuIcon", "🎁", "🎁")]
    [InlineData("MenuIcon", "🧩", "•")]
    [InlineData("ReferIcon", "🧩", "GIFT")]
    [InlineData("PlayerName", "🧩", "🧩")]
    [InlineData("CardEyebrow", "🧩", "")]
    [InlineData(null, "🧩", "")]
    [InlineData("Title", null, null)]
    [InlineData("Title", "Bakary Sanneh – 25 D", "Bakary Sanneh – 25 D")]
    public void OnlyWhatCanBeDrawnStaysInAText(string? name, string? text, string? shown) =>
        Assert.Equal(shown, LudoMivelAAATextEmojiSupport.ResolveDisplayText(name, text));

    /// <summary>
    /// The pass starts at the root and so reaches the chat label; it must neither turn markup back
    /// on nor alter the tags, or a message could style itself.
    /// </summary>
    [Fact]
    public void TextFromOutsideStaysLiteral()
    {
        var chat = Show("Chat", "<b>hello</b>");
        chat.Markup = false;
        LudoMivelAAATextEmojiSupport.ApplyAllInChildren(chat.Node.Root, cleanPrices: true);
        Assert.Equal((false, "<b>hello</b>"), (chat.Markup, chat.Text));
    }

    public void Dispose() => app.Dispose();

    static Label Show(string name, string words)
    {
        Label? text = null;
        App.Scenes.Show("Test", _ =>
        {
            var canvas = new Node("Canvas");
            canvas.Add<Canvas>();
            text = canvas.Filled("Panel").Filled(name).Add<Label>();
            text.Text = words;
        });
        return text!;
    }
}
