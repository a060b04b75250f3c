/*
 * Tracks opened lists in a set that NotifyOpened and NotifyClosed maintain, and serves as the
 * picker hook once Join has installed it. Joining again installs a new instance with an empty set.
 */
namespace LudoMivel.Game;

/// <summary>Knows which amount lists are open, so that no layout pass takes one away under the finger.</summary>
public sealed class LudoMivelMivelPayAmountPickerUtility : IPickerPages
{
    const int ProtectedFrames = 3;

    readonly HashSet<DropDown> open = [];
    int openedFrame = -1;

    public static bool IsAmountPickerOpen =>
        PanelHooks.Current.Pickers is LudoMivelMivelPayAmountPickerUtility pickers
            && pickers.open.Any(it => it != null && it.IsOpen);

    public static void Join() => PanelHooks.Current.Pickers = new LudoMivelMivelPayAmountPickerUtility();

    public bool IsLaidOutByHand(Node root) =>
        LudoMivelMivelPayFreshLayoutMarker.Marks(root);

    public void Guard(DropDown picker) => LudoMivelMivelPayDropdownRuntimeRepair.Repair(picker);

    public bool IsDropdownOpen(DropDown picker) => open.Contains(picker);

    /// <summary>
    /// A list opened at frame 100 is protected through frame 102. The frame is shared, so opening
    /// another list renews the protection of all that are open.
    /// </summary>
    public bool ShouldSuppressTemplateClose(DropDown picker) =>
        IsDropdownOpen(picker) && App.Clock.Frame - openedFrame < ProtectedFrames;

    public void NotifyOpened(DropDown picker, string serviceType, int optionCount)
    {
        // Destroyed lists may never report their closing, so they are swept out here.
        open.RemoveWhere(it => it == null);
        open.Add(picker);
        openedFrame = App.Clock.Frame;
    }

    public void NotifyClosed(DropDown picker, string reason) => open.Remove(picker);
}
