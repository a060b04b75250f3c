/*
 * Takes over presses and clicks on drop-downs with eight or more options, amount pickers excepted.
 * A press switches the drop-down off and the release switches it on again a frame later, while a
 * click or submit starts OpenDeferred, which builds a SearchMenu. The menu calls back into Select
 * or Close, and disabling the component undoes whatever is pending.
 */
namespace LudoMivel.Game;

/// <summary>Opens a menu with a search field in place of a drop-down's own list when that would be long.</summary>
[Order(12100), Single, Needs(typeof(DropDown))]
public sealed class LudoMivelSearchableDropdown : Component, IPointerPress, IPointerRelease, IPointerClick, ISubmit
{
    public const int MinimumOptionCount = 8;

    SearchMenu? menu;
    Routine? openRoutine, reenableRoutine;
    bool holdsDropdownOff;

    public bool CanOpen => Dropdown is { IsInteractable: true } dropdown && ShouldUseSearch(dropdown);

    public bool IsOpen => menu is not null;

    DropDown? Dropdown => Get<DropDown>();

    /// <summary>
    /// Seven options keep the drop-down's own list; eight get the menu.
    /// </summary>
    public static bool ShouldUseSearch(DropDown? dropdown) =>
        dropdown.OrNull() is { Options.Count: >= MinimumOptionCount }
        && !LudoMivelAAADropdownLayoutUtility.IsAmountSelectorDropdown(dropdown);

    public void Select(int index)
    {
        // An index that no longer fits the options is ignored, and the menu stays open.
        if (Dropdown is not { } dropdown || index < 0 || index >= dropdown.Options.Count) return;
        Close();
        (dropdown.Enabled, dropdown.Value) = (true, index);
        dropdown.ShowValue();
    }

    public void Close()
    {
        menu?.Destroy();
        menu = null;
        App.Back.Remove(this);
    }

    /// <summary>Offered: narrows the open list from outside its search field.</summary>
    public void ReflowRows(string? query) => menu?.Reflow(query);

    // The drop-down is off for as long as the finger is down, so that the click does not open its own list.
    public void OnPointerPress(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Primary || !CanOpen) return;
        // A re-enable still waiting from an earlier release would switch the drop-down on in the
        // middle of this press.
        Stop(reenableRoutine);
        (Dropdown!.Enabled, holdsDropdownOff) = (false, true);
    }

    public void OnPointerRelease(PointerEvent pointer) => reenableRoutine = Run(ReenableDeferred());

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Primary) OnSubmit();
    }

    public void OnSubmit()
    {
        if (!CanOpen) return;
        // A second submit within the same frame replaces the first, so only one menu is built.
        Stop(openRoutine);
        openRoutine = Run(OpenDeferred());
    }

    protected override void OnDisable()
    {
        StopAllRoutines();
        Close();
        // StopAllRoutines may have ended a waiting re-enable, so it is done here directly;
        // otherwise the drop-down would stay off.
        Reenable();
    }

    IEnumerator ReenableDeferred()
    {
        yield return null;
        Reenable();
    }

    void Reenable()
    {
        // The flag keeps this from switching on a drop-down that was disabled by something other
        // than the press.
        if (holdsDropdownOff) Dropdown?.Enabled = true;
        holdsDropdownOff = false;
    }

    IEnumerator OpenDeferred()
    {
        yield return null;
        // Checked again because options and interactivity can change during the frame of waiting.
        if (!CanOpen || Dropdown is not { } dropdown) yield break;
        foreach (var other in Find.Each<DropDown>(inactive: true)) other.Close();
        Close();
        Log.Info($"[SearchableDropdown] opening options={dropdown.Options.Count} path={Node.FullPath}");
        if (Node.GetAbove<Canvas>(inactive: true) is not { } canvas) yield break;
        menu = new SearchMenu(dropdown, canvas.Root, Select, Close);
        App.Back.Add(this, BackRanks.SearchMenu, () =>
        {
            Close();
            return true;
        });
    }
}
