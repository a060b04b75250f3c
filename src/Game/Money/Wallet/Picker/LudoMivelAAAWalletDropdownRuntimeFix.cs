/*
 * Replaces a drop-down's own list with a bottom sheet. RefreshVisuals lays a clear child over the
 * drop-down to catch taps; such a tap, or the drop-down's list opening by key, leads to
 * OpenPicker, which builds the sheet and hands it Pick and Close as callbacks. The static field
 * open holds the component whose sheet is up, so opening one closes another. While a sheet is up,
 * the late update closes it when its drop-down, canvas or options no longer fit.
 */
namespace LudoMivel.Game;

/// <summary>Opens a sheet from the bottom in place of its drop-down's list. The whole app shows one at most.</summary>
[Single]
public sealed class LudoMivelAAAWalletDropdownRuntimeFix : Component
{
    const string HitName = "WalletPickerHit";

    static readonly PerRun<LudoMivelAAAWalletDropdownRuntimeFix?> open = new(() => null);

    Node? picker;
    Canvas? owner;
    string[] offered = [];

    /// <summary>What a tap does while there is nothing to choose.</summary>
    public Action? Instead { get; set; }

    DropDown? Dropdown => Get<DropDown>();

    bool CanChoose => Dropdown is { IsInteractable: true, Node.IsActive: true };

    public static bool CloseOpenPicker()
    {
        if (open.Value.OrNull() is not { } fix) return false;
        fix.Close();
        return true;
    }

    public void RefreshVisuals()
    {
        if (Dropdown is not { } dropdown) return;
        dropdown.ShowValue();
        if (Node.MaybeChild(HitName) is { } hit) hit.MoveLast();
        else Node.Filled(HitName).Tint(Color.Clear, takesHits: true).Node
            .Add<WalletDropdownPointer>(pointer => pointer.owner = this);
    }

    /// <summary>Closes it when it is open.</summary>
    public void OpenPicker()
    {
        if (!CanChoose) Instead?.Invoke();
        if (!CanChoose || Dropdown is not { Options.Count: > 0 } dropdown) return;
        // Read before CloseOpenPicker, which clears picker when this sheet is the open one. A
        // second call then ends after closing instead of building the sheet anew.
        var wasOpen = picker is not null;
        CloseOpenPicker();
        if (wasOpen || (owner = Node.GetAbove<Canvas>()?.Root) is null) return;

        open.Value = this;
        // A copy of the texts as they stood at opening. HaveOptionsChanged compares the live
        // options with it, so an index from the sheet cannot come to mean another option.
        offered = [.. dropdown.Options.Select(option => option.Text)];
        picker = WalletPickerSheet.Build(owner, new(Node.Name), offered, dropdown.Value, Pick, Close);
        App.Back.Add(this, BackRanks.SearchMenu, CloseOpenPicker);
    }

    public void Close()
    {
        if (open.Value == this) open.Value = null;
        if (picker is null) return;
        App.Back.Remove(this);
        picker.OrNull()?.Hidden().Destroy();
        picker = null;
        if (CanChoose) Dropdown!.Select();
    }

    protected override void OnEnable() => RefreshVisuals();

    protected override void OnLateUpdate()
    {
        // The kit's search menu would answer the Enter key in the picker's place.
        if (Get<LudoMivelSearchableDropdown>() is { Enabled: true } search) search.Enabled = false;
        // The Enter key reaches the drop-down itself.
        if (Dropdown is { IsOpen: true } opened)
        {
            opened.Close();
            OpenPicker();
        }
        if (picker is not null && (!CanChoose || owner.OrNull() is not { Enabled: true } || HaveOptionsChanged()))
            Close();
    }

    protected override void OnDisable() => Close();

    bool HaveOptionsChanged()
    {
        var options = Dropdown!.Options;
        if (options.Count != offered.Length) return true;
        for (var i = 0; i < offered.Length; i++)
            if (options[i].Text != offered[i]) return true;
        return false;
    }

    void Pick(int index)
    {
        // Checked before Close, against the text the player saw. An index past the end of the
        // current options gives null, which does not match, and the value stays as it was.
        var isValid = CanChoose && Dropdown!.Options.ElementAtOrDefault(index)?.Text == offered[index];
        Close();
        if (isValid) Dropdown!.Value = index;
    }
}
