/*
 * Recolours a finished panel in place, finding labels by their text and cards by walking up from
 * those labels. LudoMivelResultSceneProfessionalV1 runs PolishChrome first, then the three label
 * passes over all labels, and PolishButton on every late update. Each method must therefore bear
 * repetition: sizes have a minimum instead of a step, and shadows, outlines and layout hints are
 * reused once they exist. A changed wording on the panel makes a part lose its style without any
 * error.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// The look of <see cref="LudoMivelResultSceneProfessionalV1"/>. It knows the parts of a panel by what they say.
/// </summary>
static class ProfessionalPolish
{
    const StringComparison AnyCase = StringComparison.OrdinalIgnoreCase;

    public static readonly Color
        Navy = Color.Hex("#050C1C"), NavyCard = Color.Hex("#0A1C30FA"), NavySoft = Color.Hex("#112740"),
        Cyan = Color.Hex("#35CFF3"), Gold = Color.Hex("#FFBE41"), White = Color.Hex("#F8FAFF"),
        Muted = Color.Hex("#AEBCD0");

    static readonly Color Ink = Color.Hex("#04141F"), OwnRow = Color.Hex("#122A3AEB");

    static readonly StateColors
        LeaderboardStates = States(Cyan, lit: "#5CE1FA", pressed: "#1FB0D5", disabled: "#3D6C7BE6"),
        HomeStates = States(NavySoft, lit: "#1C3A58", pressed: "#0C1F33", disabled: "#353D4ADC");

    public static void PolishChrome(LudoMivelAAAResultCinematicChromeV1 chrome)
    {
        // The chrome's ApplyFrame reads this colour back as the accent of its lights.
        chrome.StageBackground?.Color = Navy;
        if (chrome.HeroEdgeGlow is { } edge) (edge.Color, edge.TakesHits) = (Cyan.WithAlpha(0.72f), false);
        if (chrome.PrizeGlow is { } prize) (prize.Color, prize.TakesHits) = (Gold.WithAlpha(0.28f), false);
        // The two auras are only raised to a least opacity; a stronger one stays as it is.
        if (chrome.AuraSoft is { } soft) soft.Color = soft.Color.WithAlpha(Math.Max(soft.Color.A, 0.18f));
        if (chrome.AuraRing is { } ring) ring.Color = ring.Color.WithAlpha(Math.Max(ring.Color.A, 0.38f));
        if (chrome.HeroTitle is not { } title) return;
        Bold(title, White, 44);
        title.CharacterSpacing = 1;
        // Takes the nearest picture taller than 120 within five levels, which passes over small
        // backings close to the title. Without one, the card's styling and height are left out.
        if (PicturesAbove(title, 5).FirstOrDefault(picture => picture.Box.Height > 120) is not { } card) return;
        card.Color = NavyCard;
        // The shadow goes on before the outline; the other way round, EnsureShadow would find the
        // outline and overwrite it.
        EnsureShadow(card, 0.4f, 8);
        EnsureOutline(card, 0.55f, 1.5f);
        // Both heights are minimums, so a hint that already asks for 300 keeps it.
        var hint = card.Node.GetOrAdd<LayoutHint>();
        (hint.MinHeight, hint.PreferredHeight) = (Math.Max(hint.MinHeight, 255), Math.Max(hint.PreferredHeight, 285));
    }

    public static void PolishHero(Label label)
    {
        var text = label.Text.Word();
        if (text == "new best score") Bold(label, Gold);
        else if (text == "rank up") Bold(label, White, 44);
        else if (text.Contains("improved your tournament"))
            (label.Color, label.Size) = (White, Math.Max(label.Size, 24));
    }

    /// <summary>
    /// Large figures such as "#12" or "1,250" turn cyan from size 24 on, which leaves small numbers
    /// in the rows alone. A caption such as "score" is muted instead and leads to its card, the
    /// nearest picture within two levels.
    /// </summary>
    public static void PolishStatCards(Label label)
    {
        var text = label.Text.Word();
        // The leaderboard's tag is written on gold.
        if (label.Size >= 24 && label.Node.Parent?.Name != "Tag" && (text.StartsWith('#') || IsNumeric(text)))
            Bold(label, Cyan);
        if (text is not ("ranking" or "rank" or "classement" or "score")) return;
        Bold(label, Muted);
        if (PicturesAbove(label, 2).FirstOrDefault() is not { } card) return;
        card.Color = NavyCard;
        EnsureOutline(card, 0.48f, 1);
        EnsureShadow(card, 0.28f, 4);
    }

    public static void PolishLeaderboard(Label label)
    {
        var text = label.Text.Word();
        if (text is "leaderboard preview" or "leaderboard summary") Bold(label, White, 27);
        if (text.StartsWith("back home", AnyCase)) label.Color = Muted;
        // Only the exact word marks the local player's row; the row itself is the nearest picture
        // within three levels.
        if (text != "you") return;
        Bold(label, Gold);
        if (PicturesAbove(label, 3).FirstOrDefault() is not { } row) return;
        row.Color = OwnRow;
        EnsureOutline(row, 0.35f, 1);
    }

    /// <summary>
    /// Judges a button by its first label, and leaves it alone if it has no label or no picture of
    /// its own. The leaderboard test comes first, so a text naming both home and the leaderboard
    /// gets the leaderboard look.
    /// </summary>
    public static void PolishButton(Button button)
    {
        if (button.Get<Picture>() is not { } face || button.Node.GetBelow<Label>(inactive: true) is not { } label)
            return;
        // Trimming a span makes no new string, which counts because this runs for each button on
        // every late update.
        var text = label.Text.AsSpan().Trim();
        if (text.Contains("leaderboard", AnyCase) || text.Contains("classement", AnyCase))
        {
            // The new text still contains "leaderboard", so the next frame takes the same branch
            // again.
            label.Text = "VIEW LEADERBOARD";
            Bold(label, Ink, 24);
            Paint(button, face, LeaderboardStates);
            EnsureShadow(face, 0.34f, 5);
        }
        else if (text.Equals("home", AnyCase) || text.StartsWith("back home", AnyCase))
        {
            Bold(label, White, 22);
            Paint(button, face, HomeStates);
            EnsureOutline(face, 0.3f, 1);
        }
    }

    /// <summary>
    /// "1,250" and "3.5" pass, "12 pts" does not. The empty text needs its own test, as All is true
    /// for it.
    /// </summary>
    static bool IsNumeric(string text) => text != "" && text.All(sign => char.IsDigit(sign) || sign is ',' or '.');

    /// <summary>
    /// Adds bold to the styles already set, such as italics. A least size of 0 keeps the label's
    /// size.
    /// </summary>
    static void Bold(Label label, Color color, float leastSize = 0) => (label.Color, label.FontStyle, label.Size) =
        (color, label.FontStyle | FontStyle.Bold, Math.Max(label.Size, leastSize));

    /// <summary>
    /// The button keeps its own fade time; only its colours are replaced.
    /// </summary>
    static void Paint(Button button, Picture face, StateColors states) =>
        (face.Color, button.Colors) = (states.Normal, states with { FadeSeconds = button.Colors.FadeSeconds });

    /// <summary>An outline that is there already counts as the shadow.</summary>
    static void EnsureShadow(Picture face, float alpha, float drop) =>
        Set(face.Node.GetOrAdd<Shadow>(), Color.Black.WithAlpha(alpha), new(0, -drop));

    static void EnsureOutline(Picture face, float alpha, float width) =>
        Set(face.Node.GetOrAdd<Outline>(), Cyan.WithAlpha(alpha), new(width, -width));

    /// <summary>
    /// Serves outlines too, since an Outline is a kind of Shadow.
    /// </summary>
    static void Set(Shadow effect, Color color, Vector2 distance) =>
        (effect.Color, effect.Distance, effect.FollowsAlpha) = (color, distance, true);

    /// <summary>The nearest first.</summary>
    static IEnumerable<Picture> PicturesAbove(Label label, int levels)
    {
        // Levels count nodes, not pictures: 2 looks at the parent and grandparent only, and never
        // at the label's own node.
        for (var node = label.Node.Parent; node != null && levels-- > 0; node = node.Parent)
            if (node.Get<Picture>() is { } picture) yield return picture;
    }

    static StateColors States(Color normal, string lit, string pressed, string disabled) => new()
    {
        Normal = normal, Hover = Color.Hex(lit), Selected = Color.Hex(lit), Pressed = Color.Hex(pressed),
        Disabled = Color.Hex(disabled),
    };
}
