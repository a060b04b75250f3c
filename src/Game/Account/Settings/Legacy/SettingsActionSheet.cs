/*
 * Fills, sizes and slides a single sheet whose body is chosen by key. Open lifts the overlay into
 * the lobby, switches on the matching body, measures it and starts the slide. Close runs the slide
 * the other way, and its last step calls CloseInstant, which hides everything and hangs the
 * overlay back where it came from. The slide runs as a routine of the owner, and Start stops the
 * one before, so two never move the sheet at once.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The one sheet of the <see cref="OlderSettingsPanel"/>, which slides up with one of five bodies.</summary>
sealed class SettingsActionSheet(Component owner)
{
    const float SheetBottomInset = 54, SheetSidePad = 70, SheetAnimDuration = 0.3f, Darkest = 0.62f, Clearance = 32;

    static readonly Dictionary<string, SheetConfig> Sheets = new()
    {
        ["language"] = new("L", "Language", "Choose app language", "SettingsSheetBody_Language"),
        ["legal"] = new("L", "Legal", "Terms, privacy and account controls", "SettingsSheetBody_Legal"),
        ["responsible"] = new("P", "Responsible Play", "Pause and limit controls", "SettingsSheetBody_Responsible"),
        ["logout"] = new("O", "Logout", "Sign out from this device", "SettingsSheetBody_Logout"),
        ["delete"] = new("D", "Delete Account", "Protected account action", "SettingsSheetBody_Delete"),
    };

    readonly Node? overlay = owner.Node.FindBelow("SettingsSheetOverlay"),
        scrim = owner.Node.FindBelow("SettingsPanelScrim");
    readonly Node? sheet = owner.Node.FindBelow("SettingsActionSheet");
    /// <summary>
    /// The overlay's parent from before the first lift, which CloseInstant returns it to.
    /// </summary>
    Node? restingParent;
    Routine? slide;
    /// <summary>
    /// Stays true during the closing slide and falls only in CloseInstant.
    /// </summary>
    bool isOpen;

    public void Open(string key)
    {
        if (sheet is null || !Sheets.TryGetValue(key, out var config)) return;
        isOpen = true;
        sheet.SetText("SettingsSheetIcon", config.Icon);
        sheet.SetText("SettingsSheetTitle", config.Title);
        sheet.SetText("SettingsSheetSubtitle", config.Subtitle);
        // Exactly the chosen body is left active, before the sheet is laid out and measured.
        foreach (var other in Sheets.Values) sheet.FindBelow(other.BodyName)?.Active = other == config;
        if (key == "responsible")
            owner.Get<LudoMivelAAASettingsResponsiblePlayController>()?.OnResponsibleSheetOpened();
        LiftOverlay();
        overlay?.Active = true;
        scrim?.Active = true;
        sheet.ShowOnTop();
        LudoMivelAAASettingsSheetLayoutUtility.ApplyActionSheetLayout(overlay ?? owner.Node, key);

        var box = sheet.Box;
        var height = LudoMivelAAASettingsSheetLayoutUtility.MeasurePreferredSheetHeight(box, key);
        (box.AnchorMin, box.AnchorMax, box.Pivot) = (Vector2.Zero, new(1, 0), new(0.5f, 0));
        // The anchors span the parent's width, so the delta is what is taken off it: 1080 gives a
        // sheet of 940. A measured height of 1 or less is replaced by 560.
        box.SizeDelta = new(-2 * SheetSidePad, height > 1 ? height : 560);
        // The box has its pivot at the bottom, so a sheet of 560 starts at 54 - 560 - 32 = -538
        // and comes to rest at 54.
        Start(Slide(SheetBottomInset - box.Height - Clearance, SheetBottomInset, opens: true));
    }

    public void Close()
    {
        // An inactive owner is closed without a slide.
        if (!isOpen || !owner.IsActiveAndEnabled) CloseInstant();
        else
        {
            var from = sheet!.Box.Position.Y > 1 ? sheet.Box.Position.Y : SheetBottomInset;
            Start(Slide(from, from - sheet.Box.Height - Clearance, opens: false));
        }
    }

    public void CloseInstant()
    {
        owner.Stop(slide);
        isOpen = false;
        sheet.OrNull()?.Active = false;
        (overlay ?? scrim).OrNull()?.Active = false;
        Darken(0);
        // Comes last, so the overlay is already inactive when it changes parent.
        if (overlay != null && restingParent != null) Hang(overlay, restingParent);
    }

    /// <summary>
    /// True means the back press was used up, which also holds while the sheet is still sliding
    /// out.
    /// </summary>
    public bool TryHandleBack()
    {
        if (!isOpen) return false;
        Close();
        return true;
    }

    static void Hang(Node node, Node parent)
    {
        if (node.Parent == parent) return;
        node.SetParent(parent);
        node.Box.Stretch();
    }

    /// <summary>Over the lobby's bottom navigation, but under what follows that.</summary>
    void LiftOverlay()
    {
        if (overlay is null) return;
        // Set only once: on a later call the overlay may still hang in the lobby, which must not
        // be taken for its home.
        restingParent ??= overlay.Parent;
        var parent = LudoMivelAAAHomeController.Instance?.Node ?? owner.Node.Root;
        Hang(overlay, parent);
        overlay.MoveLast();
        // Moving the overlay last first keeps the navigation's index steady. With the overlay at 2
        // and the navigation at 5, the navigation drops to 4 and the overlay lands at 5.
        if (parent.MaybeChild("BottomNav") is { } navigation) overlay.SiblingIndex = navigation.SiblingIndex + 1;
    }

    void Darken(float alpha)
    {
        if (scrim.OrNull()?.Get<Picture>() is { } shade) shade.Color = shade.Color.WithAlpha(alpha);
    }

    void Start(IEnumerator steps)
    {
        owner.Stop(slide);
        slide = owner.Run(steps);
    }

    IEnumerator Slide(float from, float to, bool opens)
    {
        // Opening takes 0.3 seconds and closing 0.255, in unscaled time, so a paused game does not
        // hold the sheet up.
        var duration = SheetAnimDuration * (opens ? 1 : 0.85f);
        for (var elapsed = 0f; ; elapsed += App.Clock.UnscaledStep)
        {
            var share = Ease.OutWithin(elapsed / duration);
            sheet!.Box.Position = new(0, float.Lerp(from, to, share));
            Darken(Darkest * (opens ? share : 1 - share));
            // Tested after the move, so the last position is set before the loop ends.
            if (elapsed >= duration) break;
            yield return null;
        }
        if (!opens) CloseInstant();
    }

    sealed record SheetConfig(string Icon, string Title, string Subtitle, string BodyName);
}
