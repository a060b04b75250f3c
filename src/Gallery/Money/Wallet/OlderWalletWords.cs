/*
 * Supplies the flat boards, chips, fields and list rows from which the older wallet screens are
 * put together. The builders add named nodes under the parent they are given and keep no state, so
 * a piece is reached later through what was returned or by its name. Flat gives the plates their
 * face. Input and Choice both start from Field, which sets a caption above a plate, and then turn
 * that plate into a control.
 */
using static LudoMivel.Game.LudoMivelAAAWalletPanelLayoutUtility;

namespace LudoMivel.Gallery;

/// <summary>The flat pieces of which the older money screens are made.</summary>
static class OlderWalletWords
{
    public static readonly Color Gold = Color.Hex("#FACA47"), Dark = Color.Hex("#0A0908"), Dim = Color.Hex("#BDB5A6");
    public static readonly Color Plate = Color.Hex("#222B3B"), Night = Color.Hex("#111826");

    public static Node Flat(Node node, Color color) => node.Tint(color, corner: 26, takesHits: true).Node;

    public static Label Line(Node parent, string name, string text, float size = 32, Color? color = null) =>
        parent.Item(name).Write(text, size, Font.Bold, color ?? Color.White, TextAlign.Left);

    /// <summary>What comes back is its column "Inner".</summary>
    public static Node Board(Node parent, string name, int padding = 24) =>
        Flat(parent.Item(name), Night).Column().Item("Inner").Column(20).Padded(padding);

    /// <summary>
    /// The height of 110 matches the fixed height of the row in Chips, and Share(1) lets the chips
    /// of one row divide it evenly.
    /// </summary>
    public static Button Chip(Node parent, string name, string text, bool gold = false)
    {
        var chip = Flat(parent.Item(name).High(110).Share(1), gold ? Gold : Plate).Edged(new(1, 1, 1, 0.08f));
        chip.Filled("Label", 8, 0, 8).Write(text, 32, Font.Bold, gold ? Dark : Color.White);
        return chip.Tappable();
    }

    /// <summary>Each is an ending of the name, then after a colon the caption.</summary>
    public static Node Chips(Node parent, string name, string prefix, params string[] chips) =>
        parent.Item(name).Row(18).FixedHeight(110).With(row =>
        {
            // "Data:Buy data" under the prefix "Wallet" gives a chip named WalletData with the
            // caption "Buy data". Without a colon the first and last parts are the same, so "100"
            // serves as both name ending and caption.
            foreach (var chip in chips) Chip(row, prefix + chip.Split(':')[0], chip.Split(':')[^1]);
        });

    public static InputField Input(Node parent, string name, string caption, string hint = "")
    {
        // Field hands back the plate and not the column around it, so the input field sits on the
        // node called name itself, not on the one ending in "Field".
        var input = Field(parent, name, caption).MakeInputField(hint);
        (input.Label!.Color, input.Placeholder!.Color) = (Color.White, Dim.WithAlpha(0.6f));
        return input;
    }

    public static void Choice(Node parent, string name, string caption, params string[] options)
    {
        var dropdown = Field(parent, name, caption).MakeDropDown(options);
        var arrow = dropdown.Node.Child("Arrow")!.Get<Picture>()!;
        (arrow.Sprite, arrow.Box.Turn) = (LudoMivelAAAHomeUiSpriteUtility.GetChevronIconSprite(), -90);
        dropdown.Caption!.Color = dropdown.ItemLabel!.Color = Color.White;
        foreach (var face in dropdown.Template!.Node.AllBelow<Picture>(inactive: true))
            face.Color = face.Node.Name == "Item Checkmark" ? Gold : Plate;
    }

    /// <summary>A row of a list, with the names that the wallet's binders fill.</summary>
    public static Node ListRow(Node list, string name, string title, string line = "", string prefix = "Li")
    {
        var row = Flat(list.Item(name).High(Wf(68)), Plate).Row().Padded(28, 0, 28);
        // The prefix goes before the names inside the row, by default LiMain, LiTitle and LiSub.
        var main = row.Item(prefix + "Main").Column(4, Alignment.Left).Share(1);
        Line(main, prefix + "Title", title, 38);
        main.Paragraph(prefix + "Sub", line, 28);
        return row;
    }

    static Node Field(Node parent, string name, string caption)
    {
        var field = parent.Item(name + "Field").Column(Wf(6));
        Line(field, name + "Label", caption, 27, Dim);
        return Flat(field.Item(name).High(Wf(46)), Plate).Edged(new(1, 1, 1, 0.1f));
    }
}
