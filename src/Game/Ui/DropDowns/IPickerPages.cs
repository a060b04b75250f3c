namespace LudoMivel.Game;

/// <summary>The services hub, whose amount pickers are refilled while open and so need looking after.</summary>
public interface IPickerPages
{
    /// <summary>Whether a page was laid out by hand, so that its drop-downs keep their shape.</summary>
    bool IsLaidOutByHand(Node root);

    /// <summary>Puts the picker's guard on it, unless that is there.</summary>
    void Guard(DropDown picker);

    bool IsDropdownOpen(DropDown picker);

    bool ShouldSuppressTemplateClose(DropDown picker);

    void NotifyOpened(DropDown picker, string serviceType, int optionCount);

    void NotifyClosed(DropDown picker, string reason);
}
