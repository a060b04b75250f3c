/*
 * Makes a hidden or misplaced account sheet visible and measures whether it lies on the screen at
 * a usable size. Repair is the entry and answers a reason, or null when the sheet passes. With a
 * WalletV3Root loaded it only activates, fades in and measures; otherwise Rearrange also changes
 * draw order, scale and position before it measures. The remaining public methods are helpers for
 * the components that import this class statically. No state is kept, so each call judges the tree
 * as it stands.
 */
using static LudoMivel.Game.Legacy.OlderMoneyWords;

namespace LudoMivel.Game.Legacy;

/// <summary>Tests whether the open account sheet can be seen, and mends what hides it.</summary>
static class AccountSheetRescue
{
    public const string Tag = "[WalletAddAccountFinalFix]";
    public const string OverlayName = "WalletAccountSheetOverlay", ScrimName = "WalletAccountSheetScrim";
    public const string SheetName = "WalletAccountActionSheet";

    const string Subject = "Wallet account action sheet";
    const float LeastSide = 20;

    /// <summary>
    /// Looks below the parent first and then among loaded nodes, so a sheet or scrim that sits
    /// outside its overlay is still found.
    /// </summary>
    public static Node? Under(Node? parent, string name) => parent?.MaybeBelow(name) ?? Loaded(name);

    /// <summary>Why the sheet cannot be shown; none when it is. An authored arrangement is never moved.</summary>
    public static string? Repair(Node overlay, string source)
    {
        if (Under(overlay, SheetName) is not { } sheet) return $"{Subject} is missing.";
        var scrim = Under(overlay, ScrimName);
        scrim?.Active = true;
        sheet.Active = true;
        // Both chains are walked because Under may have found the sheet outside the overlay, where
        // other fade groups could hide it.
        foreach (var node in overlay.SelfAndAbove().Concat(sheet.SelfAndAbove())) node.Get<FadeGroup>()?.SetShown(true);
        if (InputRouter.Current is null)
            Log.Warning($"{Tag} No UI event system is active: the sheet can be visible while it receives no input.");
        if (Loaded("WalletV3Root") is null) return Rearrange(overlay, scrim, sheet, source);
        if (!IsUsable(sheet.Box)) return $"{Subject} has an unusable authored rect.";
        if (!IsOnScreen(sheet.Box))
            return $"{Subject} is outside the visible screen; authored hierarchy was left unchanged.";
        Log.Info($"[WalletAccountHierarchyAuthority] Authored sheet preserved source={source} "
            + $"rect={Size(sheet)} path={sheet.FullPath}.");
        return null;
    }

    /// <summary>Gives the object a canvas of its own at this order or above, and taps; answers the order.</summary>
    public static int Raise(Node node, int order)
    {
        var canvas = node.GetOrAdd<Canvas>();
        (canvas.HasOwnOrder, canvas.Order) = (true, Math.Max(canvas.Order, order));
        node.GetOrAdd<HitTester>().Enabled = true;
        return canvas.Order;
    }

    /// <summary>
    /// The excluded node takes everything below it out of the count. An ancestor without a fade
    /// group hides nothing, because a null alpha fails the comparison.
    /// </summary>
    public static bool HasVisibleContent(Node? root, Node? excluded) =>
        root is not null && root.AllBelow<Graphic>().Exists(graphic =>
            graphic is { IsActiveAndEnabled: true, Color.A: > 0.01f, Box: { Width: >= 2, Height: >= 2 } }
            && !graphic.Node.SelfAndAbove().Any(node => node == excluded || node.Get<FadeGroup>()?.Alpha <= 0.01f));

    /// <summary>Lets a control without one answer presses with its own graphic, or the first below it.</summary>
    public static void GivePressGraphic(Control? control, string logTag)
    {
        // Does nothing once a graphic is set, so callers can repeat this on every frame and the
        // log line appears only after a real change.
        if (control is not { TargetGraphic: null } || control.Node.GetBelow<Graphic>(inactive: true) is not { } face)
            return;
        (control.TargetGraphic, face.TakesHits) = (face, true);
        Log.Info($"{logTag} Repaired the press graphic of {control.Node.FullPath}.");
    }

    static string? Rearrange(Node overlay, Node? scrim, Node sheet, string source)
    {
        var box = sheet.Box;
        sheet.MoveLast();
        // Only a nearly vanished scale is reset: (0.05, 0.05) gives 0.005 and becomes one, while
        // (0.1, 0.1) gives 0.02 and stays.
        if (box.Scale.LengthSquared() < 0.01f) box.Scale = Vector2.One;
        var floor = overlay.GetAbove<Canvas>(inactive: true)?.Root.Order ?? 0;
        int? scrimOrder = scrim is null ? null : Raise(scrim, floor + 100);
        // Keeps the sheet above its scrim. Over a root order of 0 they get 100 and 200; if the
        // scrim already had 500, the sheet gets at least 600. Without a scrim the sheet still gets
        // 200.
        var sheetOrder = Raise(sheet, (scrimOrder ?? floor + 100) + 100);
        Layout.Settle();
        if (!IsUsable(box)) return $"{Subject} has an unusable rect {Size(sheet)}.";
        if (!IsOnScreen(box))
        {
            // Only point anchors are moved to the bottom; stretched ones stay, because their
            // anchors also determine the size.
            if (box.AnchorMin == box.AnchorMax) box.Span(Anchor.Bottom, Anchor.Bottom, Anchor.Bottom);
            box.Position = Vector2.Zero;
            Log.Warning($"{Tag} The action sheet was off screen; its anchored position was reset to zero.");
            Layout.Settle();
        }
        if (!IsOnScreen(box)) return $"{Subject} remains outside the visible screen.";
        Log.Info($"{Tag} VISIBLE source={source} scrimOrder={scrimOrder?.ToString() ?? "<none>"} "
            + $"sheetOrder={sheetOrder} rect={Size(sheet)} path={sheet.FullPath}.");
        return null;
    }

    static string Size(Node sheet) => FormattableString.Invariant($"{sheet.Box.Width:0.##}x{sheet.Box.Height:0.##}");

    /// <summary>
    /// Multiplies the scales up the whole chain, so a parent scaled to 0.05 fails the test even
    /// when the sheet's own scale is one.
    /// </summary>
    static bool IsUsable(Box box) => box is { Width: >= LeastSide, Height: >= LeastSide }
        && box.Node.SelfAndAbove().Aggregate(Vector2.One, (all, node) => all * node.Box.Scale).LengthSquared() >= 0.01f;

    static bool IsOnScreen(Box box)
    {
        var corners = new Vector2[4];
        box.ScreenCorners(corners);
        // Bounds are taken over all four corners, so a rotated box is measured too. Overlapping
        // the screen is enough: a box from x = -500 to 10 passes in X, since the least side
        // applies to the whole box and not to its visible part.
        var (min, max) = (corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
        return max is { X: > 0, Y: > 0 } && min.X < App.Screen.Width && min.Y < App.Screen.Height
            && max - min is { X: >= LeastSide, Y: >= LeastSide };
    }
}
