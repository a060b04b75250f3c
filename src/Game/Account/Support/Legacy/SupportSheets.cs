/*
 * Slides one of two sheets up over a darkened background and back down, with at most one shown.
 * Open resets everything through CloseInstant before it starts, and Close plays the slide
 * backwards and ends in CloseInstant. One routine, kept in slide, moves the sheet and fades the
 * background together, and is stopped before another begins.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The ticket form and the list as two sheets over a scrim; shown in "Legacy.Support.Sheets".</summary>
sealed class SupportSheets(Component owner)
{
    public const string Form = "SupportOpenTicketSheet", List = "SupportViewTicketsSheet";

    const float SheetAnimDuration = 0.3f, Way = 80, Darkest = 0.64f;

    readonly Node? overlay = owner.Node.MaybeBelow("SupportSheetOverlay"),
        scrim = owner.Node.MaybeBelow("SupportPanelScrim");
    /// <summary>
    /// Names without a node are dropped here, so Open ignores them and leaves the current sheet as
    /// it is.
    /// </summary>
    readonly Node[] sheets = [.. new[] { Form, List }.Select(name => owner.Node.MaybeBelow(name)).OfType<Node>()];
    Routine? slide;

    /// <summary>From the start of its opening to the end of its closing.</summary>
    public Node? Shown { get; private set; }

    public void Open(string name)
    {
        if (Array.Find(sheets, sheet => sheet.Name == name) is not { } sheet) return;
        CloseInstant();
        overlay?.Active = true;
        scrim?.Active = true;
        (Shown = sheet).ShowOnTop();
        // Starts 80 below and ends at -80 + 1 * 80 = 0.
        if (owner.IsActiveAndEnabled) slide = owner.Run(Slide(sheet.Box, -Way, opens: true));
    }

    public void Close()
    {
        owner.Stop(slide);
        // Closing starts from where the sheet is now, even halfway through its opening: from -20
        // it ends at -100. An inactive owner cannot run the slide, so it closes at once.
        if (Shown is null || !owner.IsActiveAndEnabled) CloseInstant();
        else slide = owner.Run(Slide(Shown.Box, Shown.Box.Position.Y, opens: false));
    }

    public void CloseInstant()
    {
        owner.Stop(slide);
        Shown = null;
        foreach (var sheet in sheets) sheet.OrNull()?.Active = false;
        (overlay ?? scrim).OrNull()?.Active = false;
        Fade(0);
    }

    void Fade(float share)
    {
        // A share of 0.5 gives the scrim an alpha of 0.32.
        if (scrim.OrNull()?.Get<Picture>() is { } shade) shade.Color = shade.Color.WithAlpha(share * Darkest);
        overlay.OrNull()?.Get<FadeGroup>()?.Alpha = share;
    }

    IEnumerator Slide(Box sheet, float from, bool opens)
    {
        // Closing takes 0.3 * 0.85 = 0.255 seconds.
        var (seconds, way) = opens ? (SheetAnimDuration, Way) : (SheetAnimDuration * 0.85f, -Way);
        // Unscaled time keeps the sheet moving when the game's time is slowed or paused. The end
        // is tested after drawing, so the final position is applied too.
        for (var passed = 0f; ; passed += App.Clock.UnscaledStep)
        {
            var share = UIEase.OutCubic(passed / seconds);
            sheet.Position = sheet.Position with { Y = from + share * way };
            Fade(opens ? share : 1 - share);
            if (share >= 1) break;
            yield return null;
        }
        // Only now does Shown become null and the sheet go inactive, so that it stays visible on
        // its way down.
        if (!opens) CloseInstant();
    }
}
