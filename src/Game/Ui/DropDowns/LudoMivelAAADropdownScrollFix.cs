/*
 * Watches the template's active flag in each late update and acts when it differs from wasOpen.
 * Opening starts a routine that moves the list to an overlay parent, reports amount pickers as
 * open and, a frame later, sizes the content. Closing reports again, stops that routine and
 * restores the parent and geometry recorded on waking.
 */
using static LudoMivel.Game.LudoMivelAAADropdownLayoutUtility;

namespace LudoMivel.Game;

/// <summary>
/// For a drop-down whose template itself is shown, not a copy of it: lifts it out of the panel's scroll, which would
/// clip it, and puts it back when it closes.
/// </summary>
[Single]
public sealed class LudoMivelAAADropdownScrollFix : Component
{
    sealed record TemplateLayoutState(
        Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 AnchoredPosition, Vector2 SizeDelta);

    DropDown dropdown = null!;
    TemplateLayoutState closedLayout = null!;
    Node? template, templateParent;
    Routine? opening;
    bool wasOpen;

    IPickerPages? Pickers => IsAmountSelectorDropdown(dropdown) ? PanelHooks.Current.Pickers : null;

    /// <summary>
    /// Takes the first ancestor called Inner that has a Scroll child, which places the list beside
    /// the scroll and not within it; failing that, the root.
    /// </summary>
    Node OverlayParent => Node.SelfAndAbove()
        .FirstOrDefault(above => above.Name == "Inner" && above.MaybeChild("Scroll") is not null) ?? Node.Root;

    /// <summary>
    /// The order of the cases matters: a name holding both Gift and Package gives gift_card, not
    /// data.
    /// </summary>
    public static string ResolveServiceType(DropDown? dropdown) => dropdown.OrNull()?.Node.Name switch
    {
        null => "unknown",
        var name when name.HoldsAny("Gift") => "gift_card",
        var name when name.HoldsAny("Data", "Package") => "data",
        _ => "airtime",
    };

    protected override void OnWake()
    {
        // Without a template the fields stay unset, and OnLateUpdate returns at its first test.
        if (Get<DropDown>() is not { Template: { } box } found) return;
        (dropdown, template, templateParent) = (found, box.Node, box.Node.Parent);
        closedLayout = new(box.AnchorMin, box.AnchorMax, box.Pivot, box.Position, box.SizeDelta);
    }

    protected override void OnLateUpdate()
    {
        // When the picker service refuses a close, the template is switched on again with wasOpen
        // still true, so no second opening runs.
        if (template == null || template.Active == wasOpen) return;
        if (template.Active)
        {
            wasOpen = true;
            opening = Run(OpenTemplateDeferred(template));
        }
        else if (Pickers?.ShouldSuppressTemplateClose(dropdown) == true) template.Active = true;
        else CloseTemplate(template);
    }

    IEnumerator OpenTemplateDeferred(Node list)
    {
        yield return null;
        // The list may have been hidden again during the frame of waiting.
        if (!list.Active || templateParent == null) yield break;
        list.SetParent(OverlayParent, keepPlace: true);
        list.BringOptionsToFront();
        if (Pickers is { } pickers && !pickers.IsDropdownOpen(dropdown))
            pickers.NotifyOpened(dropdown, ResolveServiceType(dropdown), dropdown.Options.Count);
        yield return null;
        RefreshTemplateScroll(dropdown);
    }

    void CloseTemplate(Node list)
    {
        wasOpen = false;
        if (Pickers is { } pickers && pickers.IsDropdownOpen(dropdown))
            pickers.NotifyClosed(dropdown, "template_hidden");
        // An opening routine still waiting must not carry on into the next opening.
        Stop(opening);
        if (templateParent == null) return;
        // The parent comes first, since the recorded anchors and position are relative to it.
        list.SetParent(templateParent);
        list.Box.Span(closedLayout.AnchorMin, closedLayout.AnchorMax, closedLayout.Pivot)
            .Put(closedLayout.AnchoredPosition, closedLayout.SizeDelta);
    }
}
