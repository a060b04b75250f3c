namespace LudoMivel.Game.Legacy;

/// <summary>
/// Turns the result panel below it navy, cyan and gold, and keeps its two buttons so.
/// <see cref="LudoMivelAAAResultMoodFx"/> replaced it; shown in "Legacy.Result.Professional".
/// </summary>
[Single, Order(14000)]
public sealed class LudoMivelResultSceneProfessionalV1 : PanelFireworks
{
    static readonly Color
        navy = Color.Hex("#050C1C"), card = Color.Hex("#0A1C30FA"), soft = Color.Hex("#112740"),
        cyan = Color.Hex("#35CFF3"), gold = Color.Hex("#FFBE41"), white = Color.Hex("#F8FAFF"),
        muted = Color.Hex("#AEBCD0"), ink = Color.Hex("#04141F");

    static readonly Shot[] Bursts =
    [
        new(0.1f, -210, 300, gold, 24, 175), new(0.1f, 210, 300, cyan, 24, 175),
        new(0.4f, -90, 395, cyan, 20, 145), new(0.4f, 95, 385, gold, 20, 145),
        new(0.82f, -265, 215, cyan, 16, 130), new(0.82f, 265, 225, gold, 16, 130),
        new(1.37f, 0, 330, gold, 22, 155),
    ];

    /// <summary>The looks of texts by what they say: whole, or from their beginning.</summary>
    static readonly (string Text, bool Begins, Color Color, float LeastSize)[] Texts =
    [
        ("New Best Score", false, gold, 0), ("Rank Up", false, white, 44),
        ("This run improved your tournament", true, white, 24), ("Ranking", false, muted, 0),
        ("Rank", false, muted, 0), ("Classement", false, muted, 0), ("Score", false, muted, 0),
        ("Leaderboard Preview", false, white, 27), ("Leaderboard Summary", false, white, 27), ("You", false, gold, 0),
        ("Back Home", true, muted, 0),
    ];

    IReadOnlyList<Button> buttons = [];

    protected override string LayerName => "ResultProfessionalFireworks";

    protected override IReadOnlyList<Shot> Shots => Bursts;

    public void ApplyPolish()
    {
        PolishHero();
        foreach (var label in Node.AllBelow<Label>(inactive: true)) Polish(label);
        buttons = Node.AllBelow<Button>(inactive: true);
        ReassertButtons();
    }

    protected override void OnPanelReady() => ApplyPolish();

    protected override void OnLateUpdate() => ReassertButtons();

    void PolishHero()
    {
        if (Node.GetBelow<LudoMivelAAAResultCinematicChromeV1>(inactive: true) is not { } chrome) return;
        chrome.StageBackground?.Color = navy;
        if (chrome.HeroTitle is not { } title) return;
        (title.Color, title.Size) = (white, Math.Max(title.Size, 44));
        if (title.Node.Parent?.GetAbove<Picture>(inactive: true) is { } hero) DressCard(hero, 0.55f);
    }

    static void Polish(Label label)
    {
        var text = label.Text.AsSpan().Trim();
        if (label.Size >= 24 && !text.IsEmpty && (text[0] == '#' || !text.ContainsAnyExcept("0123456789,.")))
            (label.Color, label.FontStyle) = (cyan, label.FontStyle | FontStyle.Bold);
        foreach (var look in Texts)
        {
            if (look.Begins ? !text.StartsWith(look.Text, StringComparison.OrdinalIgnoreCase)
                : !text.Equals(look.Text, StringComparison.OrdinalIgnoreCase)) continue;
            (label.Color, label.Size) = (look.Color, Math.Max(label.Size, look.LeastSize));
            label.FontStyle |= FontStyle.Bold;
            if (look is { Begins: false } && look.Color == muted && label.Node.Parent?.Get<Picture>() is { } stat)
                DressCard(stat, 0.48f);
            return;
        }
    }

    void ReassertButtons()
    {
        for (var i = 0; i < buttons.Count; i++)
        {
            if (buttons[i].OrNull()?.Get<Picture>() is not { } face) continue;
            if (buttons[i].Node.GetBelow<Label>(inactive: true) is not { } label) continue;
            if (Has(label, "leaderboard") || Has(label, "classement"))
                (face.Color, label.Color, label.Text) = (cyan, ink, "VIEW LEADERBOARD");
            else if (Has(label, "home")) (face.Color, label.Color) = (soft, white);
        }

        static bool Has(Label label, string word) => label.Text.Contains(word, StringComparison.OrdinalIgnoreCase);
    }

    static void DressCard(Picture face, float rim)
    {
        face.Color = card;
        var outline = face.Node.GetOrAdd<Outline>();
        (outline.Color, outline.Distance) = (cyan.WithAlpha(rim), new(1.5f, -1.5f));
    }
}
