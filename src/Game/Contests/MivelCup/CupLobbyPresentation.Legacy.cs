/*
 * Positions the page's title, subtitle, tabs and prize pool by shares of the screen and sets the
 * sizes and colours of its texts. Apply runs it again in each late update while the page is shown,
 * so it only assigns fixed values and adds nothing up.
 */
namespace LudoMivel.Game;

// The page by fractions of the screen, for one whose layout is missing or switched off.
public sealed partial class CupLobbyPresentation
{
    const float TabGap = 0.025f;

    static readonly Color Gold = Color.Hex("#FFDA79"), Pale = Color.Hex("#CDD9E9");
    static readonly Color PoolTop = Color.Hex("#17314E"), PoolBottom = Color.Hex("#081527");
    static readonly Color PoolRim = Color.Hex("#5381AE");

    void PlaceByFractions(MivelCupReferenceView cup)
    {
        wordmark.OrNull()?.Active = false;
        Place(cup.title.Node, 0.23f, 0.916f, 0.54f, 0.055f);
        subtitle?.Text = "Play your best. Climb the rankings.";
        Place(subtitle?.Node, 0.08f, 0.862f, 0.84f, 0.035f);
        ReadOnlySpan<Node> tabs = [cup.liveTab.Node, cup.upcomingTab.Node, cup.resultsTab.Node];
        var (count, placed) = (0, 0);
        foreach (var tab in tabs) count += tab.Active ? 1 : 0;
        // The row runs from 0.06 to 0.94 and is shared by the active tabs: three get (0.88 - 0.05)
        // / 3, about 0.277 each, two get 0.4275.
        var width = (0.88f - TabGap * (count - 1)) / count;
        foreach (var tab in tabs)
            if (tab.Active) Place(tab, 0.06f + placed++ * (width + TabGap), 0.788f, width, 0.052f);
        // Auto sizing may only shrink a text, down to 82 percent: the title goes from 56 to about
        // 45.9.
        foreach (var (text, size, color) in (ReadOnlySpan<(Label?, float, Color)>)
            [
                (cup.title, 56, Color.White), (subtitle, 30, Pale), (cup.summary, 76, Gold),
                (cup.statusLabel, 30, Gold), (cup.entryNote, 29, Color.White), (cup.schedule, 27, Pale),
                (cup.primaryLabel, 40, Color.Black),
            ])
            if (text != null)
                (text.Size, text.MaxSize, text.MinSize, text.AutoSize, text.HasGradient, text.Color) =
                    (size, size, 0.82f * size, true, false, color);
        var pool = cup.Node.Child("PrizePool");
        Place(pool, 0.05f, 0.48f, 0.9f, 0.28f);
        if (pool?.GetBelow<HomeReferenceSurface>(inactive: true) is { } face)
            (face.Top, face.Bottom, face.Radius, face.Rim) = (PoolTop, PoolBottom, 28, PoolRim);
    }

    /// <summary>
    /// Spanning takes two corners, so the title's 0.23 and width 0.54 become 0.23 to 0.77.
    /// </summary>
    static void Place(Node? node, float x, float y, float width, float height) =>
        node?.Spanning(x, y, x + width, y + height);
}
