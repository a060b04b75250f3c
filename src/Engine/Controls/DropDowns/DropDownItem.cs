namespace LudoMivel.Engine;

/// <summary>Marks the row of a drop-down's template that every option gets a copy of, and its parts.</summary>
sealed class DropDownItem : Component
{
    public Toggle? Toggle { get => field.OrNull(); set; }

    public TextGraphic? Label { get => field.OrNull(); set; }

    public Picture? Picture { get => field.OrNull(); set; }
}
