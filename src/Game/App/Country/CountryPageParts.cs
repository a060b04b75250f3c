/*
 * Looks up nodes and buttons of a country page by name and prepares the canvas of a page that has
 * no view of its own. Named searches one page; ContinueButton starts with it and widens the search
 * step by step to the whole app.
 */
namespace LudoMivel.Game;

/// <summary>Finds the pieces of a country page by their names, in any letter case.</summary>
static class CountryPageParts
{
    static readonly string[] Ornaments = ["background", "glow", "spark", "goldline"];

    extension(Node page)
    {
        // The page itself can match, and the first match wins.
        public Node? Named(string name) =>
            page.SelfAndBelow().FirstOrDefault(node => node.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>
    /// Runs from the strictest test to the loosest. The last one accepts any name with "continue"
    /// or "confirm" in it, so it comes only after the exact names have failed, and it demands an
    /// enabled button.
    /// </summary>
    public static Button? ContinueButton(Node page) =>
        page.Named("ContinueButton")?.Get<Button>() ?? page.Named("ConfirmCountryBtn")?.Get<Button>()
        ?? Find.All<Button>(inactive: true).Find(button => button.Node.Name.Word() == "continuebutton")
        ?? Find.All<Button>().Find(button => button.Node.Name.Word() == "confirmcountrybtn")
        ?? Find.All<Button>().Find(button => button.Enabled
            && button.Node.Name.Word() is var name && (name.Contains("continue") || name.Contains("confirm")));

    /// <summary>For a page that no view lays out: its canvas fills the screen, and no ornament takes a tap.</summary>
    public static void ApplyHtmlExactProductionResolution(Node page)
    {
        // A page outside a canvas is left untouched.
        if (page.GetAbove<Canvas>(inactive: true) is not { Node: var root } canvas) return;
        canvas.Order = CanvasOrders.CountryCards;
        var scaler = root.GetOrAdd<CanvasScaler>();
        (scaler.Reference, scaler.Match) = (new(1080, 1920), 0.5f);
        root.GetOrAdd<HitTester>().Enabled = true;
        // Only a nested canvas is stretched over its parent.
        if (!canvas.IsRoot) root.Box.Stretch().Scale = Vector2.One;
        if (root.Named("Background") is { } background)
        {
            background.Box.Stretch().Scale = Vector2.One;
            background.MoveFirst();
            if (background.Get<Picture>() is { } sky) (sky.KeepAspect, sky.Mode) = (false, PictureMode.Simple);
        }
        // Matches parts of names, so "TopGlow" counts as a glow. Inactive pictures are included,
        // so an ornament that is shown later takes no taps either.
        foreach (var picture in root.EachBelow<Picture>(inactive: true))
            if (Ornaments.Any(picture.Node.Name.Word().Contains)) picture.TakesHits = false;
    }
}
