/*
 * Repairs the action sheet's texts, buttons and scrolls, and works out how tall the sheet should
 * be. ApplyActionSheetLayout goes through each body in the sheet, while
 * MeasurePreferredSheetHeight only measures. In both, the key "responsible" marks the long body:
 * it gets a scroll of its own and a higher limit.
 */
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

/// <summary>Lays out and measures the <see cref="SettingsActionSheet"/>; shown in "Legacy.Settings.Panel".</summary>
public static class LudoMivelAAASettingsSheetLayoutUtility
{
    const float SheetMinHeight = 420, SheetMaxHeightShort = 720, SheetMaxHeightTall = 1560;
    const string SheetName = "SettingsActionSheet", ScrollName = "SheetBodyScroll", Tall = "responsible";

    static readonly string[] ButtonWords = ["Option_", "Reality", "CoolOff", "SelfExclude", "SaveLimits"];

    public static void ApplyActionSheetLayout(Node? root, string? key)
    {
        if (root == null) return;
        // An open sheet hangs outside its panel.
        var sheet = root.MaybeBelow(SheetName)
            ?? Find.First<LudoMivelAAASettingsPanelController>(inactive: true)?.Node.Root.MaybeBelow(SheetName);
        if (sheet is null) return;
        // Only a nearly white and mostly opaque background is darkened, so white at alpha 0.4
        // stays. The new colour no longer matches, which makes repeated passes harmless.
        if ((sheet.MaybeChild("Inner") ?? sheet).Get<Picture>() is
            { Color: { R: > 0.85f, G: > 0.85f, B: > 0.85f, A: > 0.5f } } light)
            light.Color = new(0.078f, 0.078f, 0.078f);
        FixLayoutGroupTextLeaves(sheet.MaybeBelow("SheetHead"), 48);
        if (sheet.MaybeBelow("SettingsSheetBody") is not { } bodies) return;
        foreach (var body in bodies.Children) RepairSheetBody(body);
        if (key.SameAs(Tall) && sheet.MaybeBelow("SettingsSheetBody_Responsible") is { Active: true } tall)
            EnsureBodyScroll(tall);
        // Comes last so that a scroll just built by EnsureBodyScroll is included.
        sheet.AllNamed(ScrollName).ForEach(EnsureTransparentSheetViewport);
    }

    public static float MeasurePreferredSheetHeight(Box? sheet, string? key)
    {
        if (sheet?.Node.MaybeChild("Inner")?.Box is not { } inner) return SheetMinHeight;
        // Both steps must precede the reading, or the height would be that of the content before
        // its latest change.
        Layout.Settle();
        Layout.Rebuild(inner);
        // A preferred height under 1 counts as unknown, and the present height is used. With 900
        // wanted and a screen of 1000, 956 is cut to 720 for a short sheet and to 860 for the tall
        // one.
        var height = 56 + (Layout.PreferredHeight(inner) is >= 1 and var wanted ? wanted : inner.Height);
        var limit = key.SameAs(Tall) ? SheetMaxHeightTall : SheetMaxHeightShort;
        if (App.Screen.Height > 0) limit = Math.Min(limit, 0.86f * App.Screen.Height);
        return height < SheetMinHeight ? SheetMinHeight : Math.Min(height, limit);
    }

    static void RepairSheetBody(Node body)
    {
        FixLayoutGroupTextLeaves(body, 36);
        foreach (var part in body.SelfAndBelow())
        {
            var isPill = part.Name.EndsWith("Pill");
            if (part.Get<Button>() is not null
                && (isPill || part.Name.EndsWith("Button") || ButtonWords.Any(part.Name.Contains)))
                StretchPrimaryButtonLabel(part.Box);
            if (!isPill) continue;
            FixLayoutGroupTextLeaves(part, 20);
            // Only raises the minimum: 40 becomes 52, while 60 stays.
            var hint = part.GetOrAdd<LayoutHint>();
            (hint.FlexibleWidth, hint.MinHeight) = (1, Math.Max(hint.MinHeight, 52));
        }
        // Taken out of the column's flow, so that it covers the body and isn't stacked as one more
        // row.
        body.MaybeBelow("SettingsResponsiblePlayConfirmOverlay")?.Loose().Box.Stretch();
    }

    static void EnsureBodyScroll(Node body)
    {
        // A body that has its scroll is only configured again; wrapping it twice would nest one
        // scroll in another.
        if (body.MaybeChild(ScrollName) is { } built)
        {
            EnsureScrollRectConfigured(built.Get<ScrollView>());
            return;
        }
        // The body already sits inside a scroll view's content, so it needs none of its own.
        if (body.Parent is { Name: "Content", Parent.Name: "Viewport" }) return;
        // The column inside the new scroll takes over the stacking, so the body's own group and
        // fitting must stop.
        body.Get<ColumnGroup>()?.Enabled = false;
        body.Unfit();
        // Copied before the scroll is added: it mustn't be moved into itself, and moving children
        // changes the list being walked.
        var children = body.Children.ToArray();
        var scroll = body.Filled(ScrollName).Wide(flexible: 1).Tall(360, 900, 1);
        scroll.Tint(Color.Clear, takesHits: true);
        var content = scroll.Scrolling(12).Padded(bottom: 16);
        foreach (var child in children) child.SetParent(content);
        EnsureScrollRectConfigured(scroll.Get<ScrollView>());
        var hint = body.GetOrAdd<LayoutHint>();
        (hint.FlexibleWidth, hint.MinHeight, hint.PreferredHeight) = (1, 420, 980);
        scroll.Get<ScrollView>().ToTop();
    }

    static void EnsureTransparentSheetViewport(Node scroll)
    {
        // The pictures are made see-through, yet the viewport's still takes hits, so that drags
        // between the rows reach the scroll.
        if (scroll.Get<Picture>() is { Color.A: > 0.01f } own) own.Color = Color.Clear;
        if (scroll.MaybeChild("Viewport")?.Get<Picture>() is not { } viewport) return;
        (viewport.Color, viewport.TakesHits) = (viewport.Color.A > 0.15f ? Color.Clear : viewport.Color, true);
    }
}
