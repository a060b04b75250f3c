/*
 * Builds the review sheet as a hidden overlay and returns its parts in a MoneyReviewLayout.
 * WalletScene calls Build once and passes the same layout to the deposit and the withdraw page, so
 * both share one sheet and what one writes stays until it is overwritten. Title, amount, subtitle
 * and row values start blank. Boxes get no positions here; the layout that receives them does the
 * placing.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using Rectangle = LudoMivel.Engine.Box;

namespace LudoMivel.Game;

/// <summary>The last look before money moves, in or out. Its layout places all of it.</summary>
static class WalletReviewPage
{
    const string Name = "WalletV3Review";

    public static MoneyReviewLayout Build(Node overlays)
    {
        var parts = new PrototypePage();
        var overlay = overlays.Filled(Name + "Overlay").Hidden().Whooshing();
        overlay.Filled(Name + "Scrim").Tappable().ShowsState = false;
        var frame = overlay.Filled(Name + "Frame");
        frame.Night();
        frame.Item(Name + "Margin").Add<WalletOverlayReference>();
        var safe = frame.Filled(Name + "Safe");
        var sheet = safe.Filled(Name + "Sheet");

        var scroll = sheet.Item(Name + "Scroll").PageScroll();
        var content = scroll.Content!.Node;
        var hero = parts.Face(content.Item(Name + "Hero"), 22).Lit();
        parts.Say(hero.Item("NativeReviewEyebrow"), "AMOUNT", 12, 700, Gold, TextAlign.Center);
        var rows = parts.Face(content.Item(Name + "Rows")).Node;
        var (header, actions) = (sheet.Item(Name + "Header"), sheet.Item(Name + "Actions"));
        // The initialisers also create nodes, and they run from top to bottom. Moving one changes
        // the order of the children, for example of Edit and Confirm.
        return new()
        {
            parts = parts,
            overlay = overlay,
            safe = safe.Box,
            sheet = sheet.Box,
            header = header.Box,
            title = parts.Say(header.Item(Name + "Title"), "", 22, 700, White),
            close = parts.IconButton(header.Item(Name + "CloseButton"), WalletIcon.Kind.Back),
            scroll = scroll,
            hero = hero.Box,
            heroAmount = parts.Say(hero.Item(Name + "HeroAmount"), "", 32, 700, White, TextAlign.Center),
            subtitle = parts.Say(content.Item(Name + "Subtitle"), "", 16, 400, Muted, TextAlign.Top),
            rowsPanel = rows.Box,
            rows =
            [
                Row("Method", "Method", White), Row("Destination", "Destination", White),
                Row("Amount", "Amount", White), Row("Fee", "Fee", White), Row("Net", "Total", Gold),
            ],
            actions = actions.Box,
            edit = parts.Button(actions.Item(Name + "EditButton"), "Edit"),
            confirm = parts.Button(actions.Item(Name + "ConfirmButton"), "Confirm", gold: true),
            footer = parts.Footer(sheet, Name + "Footer").Box,
        };

        (Rectangle, Label, Label) Row(string name, string caption, Color ink)
        {
            // The name goes into the node names, the caption is only shown: the last row, "Net"
            // with caption "Total", becomes WalletV3ReviewNetRow and WalletV3ReviewNetValue. The
            // tuple holds row, caption and value, in that order.
            var row = rows.Item($"{Name}{name}Row");
            // The row just added is already counted, so the first sees 1 and gets no rule, while
            // each later one gets a rule on its top edge.
            if (rows.ChildCount > 1) row.Topped("Rule", 2, sides: 42).Tint(WalletLook.Line);
            return (row.Box, parts.Say(row.Item("Caption"), caption, 14, 400, Muted),
                parts.Say(row.Item($"{Name}{name}Value"), "", 15, 600, ink, TextAlign.Right));
        }
    }
}
