/*
 * Builds the receipt card inside the detail sheet, at the first enabling that finds what it needs.
 * Build collects the three buttons before it changes anything, clears the sheet, and then adds
 * surfaces and labels from back to front. What it returns are the pieces whose contents Refresh
 * fills later, so texts and colours set here for title, amount and status are just a start.
 * Positions are shares of the parent, counted from the bottom left.
 */
using static LudoMivel.Game.Legacy.ReceiptWords;

namespace LudoMivel.Game.Legacy;

// The card takes over the sheet's three buttons, with what they do, and hides all else.
public sealed partial class HistoryReceiptPolish
{
    Card? Build()
    {
        // Checked before the first change: if a button is missing, the sheet keeps its old look,
        // the card stays null and the next enabling tries again.
        if (Node.Maybe<Button>("HistoryDetailCloseButton") is not { } close
            || Node.Maybe<Button>("HistoryDetailSupportButton") is not { } support
            || Node.Maybe<Button>("HistoryDetailShareButton") is not { } share)
        {
            Log.Error("Original receipt actions missing; premium UI not built.");
            return null;
        }
        // Has to come before the new view is added, or the view would be hidden too. The three
        // buttons return when Restyle moves them into the view and activates them.
        foreach (var child in Node.Children.ToArray()) child.Active = false;
        foreach (var graphic in Node.All<Graphic>()) (graphic.Color, graphic.Tint) = (Color.Clear, Color.White);
        var view = Node.PinnedAt(0.025f, 0.035f, 0.95f, 0.86f).Filled("PremiumReceiptView");
        view.Filled("PanelSurface").ReceiptFace(Look("#1B3456", "#0D1F37", "#4B6C99F5", 38, 1.2f), isRaised: true);

        Restyle(close, view, Secondary with { Radius = 20 }).PinnedAt(0.86f, 0.879f, 0.085f, 0.059f);
        // Added after Restyle, which deactivates the labels it finds below the button and would
        // take this one along. The captions below follow the same order.
        Text(close.Node.Filled("CloseSymbol"), "×", 40, Muted);
        Caption(Restyle(support, view, Secondary).PinnedAt(0.055f, 0.065f, 0.41f, 0.074f), "Get support", Color.White);
        Caption(Restyle(share, view, Primary).PinnedAt(0.49f, 0.065f, 0.455f, 0.074f), "Share receipt", OnGold);

        At("Handle", 0.435f, 0.967f, 0.13f, 0.005f).ReceiptFace(Look("#6984AA", "#526B90", "#00000000", 6));
        Text(At("PremiumReceiptHeading", 0.055f, 0.887f, 0.72f, 0.05f), "Activity details", 46, Color.White)
            .Align = TextAlign.Left;
        // The radius of 100 is cut to half the shorter side when the mesh is made, so the ends
        // come out fully round.
        var badge = At("PremiumStatusBadge", 0.415f, 0.756f, 0.17f, 0.103f)
            .ReceiptFace(Look("#1B4B43", "#112D30", "#64DC8C", 100, 1));
        badge.Badge = true;
        var title = Text(At("PremiumReceiptTitle", 0.055f, 0.692f, 0.89f, 0.048f), "", 44, Color.White);
        var amount = Text(At("PremiumReceiptAmount", 0.055f, 0.623f, 0.89f, 0.073f), "", 76, Green);
        var pill = At("PremiumStatusPill", 0.33f, 0.572f, 0.34f, 0.035f)
            .ReceiptFace(Look("#173A32", "#123027", "#4DA66E40", 25));
        // Lies below the pill's node, so it disappears with the pill when a record has no status.
        var status = Text(pill.Node.Item("PremiumReceiptStatus").AtShares(0.04f, 0, 0.92f, 1), "", 30, Green);
        At("ReceiptGroupSurface", 0.055f, 0.173f, 0.89f, 0.369f)
            .ReceiptFace(Look("#112944", "#0C2038", "#597DAD59", 25), isRaised: true);
        // Padded hands back the content, so the scroll view is fetched from above it; Scrolling
        // has to have made one.
        var list = At("PremiumReceiptScroll", 0.065f, 0.182f, 0.87f, 0.351f).Scrolling().Padded(8, 4, 8, 4)
            .GetAbove<ScrollView>(inactive: true)!;
        (list.Movement, list.Sensitivity) = (ScrollMovement.Clamped, 28);
        Text(At("PremiumReceiptFooter", 0.2f, 0.016f, 0.6f, 0.025f), "18+ · Play responsibly", 20,
            Color.Hex("#97A9C8"));
        return new(title, amount, status, badge, pill, list);

        Node At(string name, float x, float y, float width, float height) =>
            view.Item(name).AtShares(x, y, width, height);

        void Caption(Node button, string words, Color ink) =>
            Text(button.Item("PremiumActionLabel").AtShares(0.06f, 0, 0.88f, 1), words, 32, ink);
    }

    static Node Restyle(Button button, Node view, SurfaceLook look)
    {
        var node = button.Node.MovedUnder(view);
        node.Active = true;
        // The old looks are disabled and the Button component is left alone, so its click handlers
        // still work. This precedes Refaced, which brings the new face.
        foreach (var part in node.Components.ToArray())
            if (part is LudoMivelHistoryControl3D or LudoMivelAAAHistoryButtonFx or Graphic or Shadow)
                part.Enabled = false;
        // A label on the button's own node is skipped, because deactivating that node would remove
        // the whole button.
        foreach (var text in node.AllBelow<Label>(inactive: true))
            if (text.Node != node) text.Node.Active = false;
        button.Refaced("PremiumButtonSurface", look);
        button.ShowsState = true;
        button.Colors = new()
        {
            Hover = Color.White,
            Selected = Color.White,
            Pressed = new(0.83f, 0.86f, 0.91f),
            Disabled = new(0.6f, 0.6f, 0.6f, 0.65f),
        };
        return node;
    }

    Label Text(Node node, string words, float size, Color color)
    {
        // A text of 30 may shrink to 24. Markup is off, so signs in a record's text are shown and
        // not read as formatting.
        var text = node.Write(words, size, Font.Regular, color).Themed(theme, size, color, least: 0.8f);
        (text.Markup, text.Overflow) = (false, TextOverflow.Free);
        return text;
    }
}
