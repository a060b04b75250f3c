/*
 * Joins the two shapes a choice can take behind one set of calls, with the rows as the common
 * list. Wire connects the controls to a callback that receives a row's id, and Show marks the
 * chosen row. A drop-down that brings its own options must keep them in row order, because its
 * index is used as a row index.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// One choice of the sample panel, made in a drop-down where there is one and with buttons otherwise.
/// </summary>
sealed class SampleChoice(Node panel, string dropdownName, string buttonPrefix, (string Id, string Option)[] rows)
{
    public DropDown? DropDown { get; } = panel.DropDownNamed(dropdownName);

    public string? Option => DropDown?.Options.ElementAtOrDefault(DropDown.Value)?.Text;

    public Node? Button(string id) => DropDown is null ? panel.MaybeBelow(buttonPrefix + id) : null;

    public void Wire(Action<string> select)
    {
        foreach (var (id, _) in rows) Button(id)?.Get<Button>()?.Clicked.Add(() => select(id));
        if (DropDown is { Options: [] }) DropDown.AddOptions(rows.Select(row => row.Option));
        DropDown?.Changed.Add(index => select(rows[Math.Clamp(index, 0, rows.Length - 1)].Id));
    }

    public void Show(string chosen, ChipLook idle, ChipLook active)
    {
        // An id that no row has gives -1, which becomes the first option.
        DropDown?.SetSilently(Math.Max(0, Array.FindIndex(rows, row => row.Id == chosen)));
        DropDown?.ShowValue();
        foreach (var (id, _) in rows) (id == chosen ? active : idle).PutOn(Button(id));
    }
}
