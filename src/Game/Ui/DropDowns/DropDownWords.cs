/*
 * Builds a drop-down and dresses it in the app's palette. MakeDropDown creates the parts, and the
 * later steps look them up and restyle them, so they rely on its caption, arrow, template,
 * scrollbar and row being there.
 */
namespace LudoMivel.Game;

/// <summary>The word that builds a drop-down in the app's look.</summary>
public static class DropDownWords
{
    const float Corner = 24;

    /// <summary>A field in a column or row, with its hidden list; from eight options on it gets a search.</summary>
    public static DropDown DropDownField(this Node parent, string name, params IEnumerable<string> options)
    {
        var node = parent.Item(name).High(120);
        node.Tint(AppVisualPalette.NavyTop, Corner, takesHits: true);
        node.Add<Outline>().MakeHairline(AppVisualPalette.BlueRim);
        var dropdown = node.MakeDropDown(options);
        LudoMivelAAADropdownLayoutUtility.ConfigureDropdown(dropdown);
        // The list is hidden, so inactive labels have to be included; with markup off, an option's
        // tags show as plain text.
        foreach (var text in node.AllBelow<Label>(inactive: true))
            (text.Color, text.Markup) = (AppVisualPalette.Text, false);
        dropdown.Caption!.Size = 38;

        var arrow = node.Child("Arrow")!;
        // Only the picture is switched off, since the node itself still carries the chevron.
        arrow.Get<Picture>()!.Enabled = false;
        var chevron = arrow.Hung("ArrowIcon", Anchor.Middle, new(-26, 0), new(44)).Tint(AppVisualPalette.GoldRim);
        (chevron.Sprite, chevron.Box.Turn) = (LudoMivelAAAHomeUiSpriteUtility.GetChevronIconSprite(), -90);

        // Styling the template's one row is enough, as the list's rows are made from it.
        var list = dropdown.Template!.Node;
        list.Get<Picture>()!.Color = AppVisualPalette.NavyBottom;
        list.Add<Outline>().MakeHairline(AppVisualPalette.BlueRim);
        list.GetBelow<Scrollbar>(inactive: true)!.Handle!.Parent!.Stretch(18, 12, 18, 12);
        var row = list.GetBelow<Toggle>(inactive: true)!;
        row.CanBeSelected = false;
        row.Colors = new StateColors
        {
            Normal = AppVisualPalette.NavyBottom,
            Hover = AppVisualPalette.NavyTop,
            Pressed = AppVisualPalette.BlueRim,
        };
        row.Mark!.Color = AppVisualPalette.GoldRim;
        row.Mark.Box.At(Anchor.Left, Vector2.Zero, new(10, 72));
        return dropdown;
    }
}
