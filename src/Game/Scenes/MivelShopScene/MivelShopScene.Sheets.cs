/*
 * Builds the layers that lie above the shop page. Build calls Sheets with a scaled page on the
 * canvas; Sheets gets a card from Sheet for each of the two bottom sheets and lets Purchase or
 * Offer fill it, then makes the success dialog and the toast itself. There is one set of nodes for
 * whichever pack or offer is chosen, so their values start blank and are identified by name.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

// What lies over the shop: the review of a pack, an offer's terms, the receipt and the toast.
public static partial class MivelShopScene
{
    static void Sheets(Node host)
    {
        Purchase(Sheet(host, "Purchase", "Review your purchase"));
        Offer(Sheet(host, "Offer", "Deposit Offer"));
        // The panel is hidden before DialogCard makes the card inside it, so showing
        // MivelShopSuccessPanel is what reveals the rows added below.
        var success = host.Filled("MivelShopSuccessPanel").Hidden().DialogCard();
        success.Item("Art").High(140).Centred("MivelShopSuccessArt", 140, 140).Show("Shop/coins");
        success.Prose("Title", "Purchase successful.", 22, Font.Bold, White).Align = TextAlign.Center;
        success.Prose("MivelShopSuccessMessage", "", 15, Font.Regular, Muted).Align = TextAlign.Center;
        success.Item("MivelShopSuccessDoneButton").High(50).SlabButton("Done", gold: true);
        // The height starts at 0 because Fitted sizes the toast to its text, plus 18 of padding on
        // each side.
        var toast = host.Topped("MivelShopToast", 0, down: 30, sides: 20).Hidden();
        // The face takes no hits, so a toast on screen doesn't block taps on what it covers.
        var face = toast.Column().Padded(18).Fitted().Slab(14);
        (face.PrototypeRim, face.TakesHits) = (Gold, false);
        toast.Prose("Text", "", 14, Font.SemiBold, White).Align = TextAlign.Center;
    }

    /// <summary>A tap beside it closes it.</summary>
    static Node Sheet(Node host, string name, string title)
    {
        var overlay = host.Filled($"MivelShop{name}Sheet");
        var card = overlay.BottomSheet("Card", title, () => { });
        // BottomSheet names its backdrop after the card, so "Card" gives "CardScrim"; changing one
        // string means changing the other. For "Purchase" the backdrop becomes
        // MivelShopPurchaseCloseButton. The caller receives the card, not the overlay that holds
        // both.
        overlay.Child("CardScrim")!.Name = $"MivelShop{name}CloseButton";
        return card;
    }

    static void Purchase(Node sheet)
    {
        sheet.Item("Pack").High(80).With(pack =>
        {
            pack.Placed("MivelShopSelectedArt", 0, 0, 80, 80).Show("Shop/coins");
            // Text starts at 94, 14 past the 80-wide art. Name and coins meet at 36 from the top:
            // the name takes 10 to 36, the coins 36 to 70.
            pack.Filled("MivelShopSelectedPackName", 94, 44, 0, 10).Say("", 16, Font.SemiBold, White, TextAlign.Left);
            pack.Filled("MivelShopSelectedPackCoins", 94, 10, 0, 36).Say("", 25, Font.Bold, Gold, TextAlign.Left);
        });
        sheet.Item("Facts").SlabColumn(4).With(facts =>
        {
            // The third argument names the value's node, the handle by which the amount is found;
            // the second is the visible caption.
            facts.FactRow("BaseRow", "Coins", "MivelShopSelectedBase");
            facts.FactRow("BonusRow", "Bonus", "MivelShopSelectedBonus");
            facts.FactRow("TotalRow", "You receive", "MivelShopSelectedTotal");
            facts.FactRow("SourceRow", "Payment Source", "MivelShopPaymentMethod");
            facts.FactRow("PriceRow", "Price", "MivelShopSelectedPrice");
        });
        // The note is read once, while the scene is built, so a later change in what the method
        // returns doesn't reach this text by itself.
        sheet.Prose("Note", LudoMivelAAAMivelShopPanelController.GetPurchaseSummaryNote(), 12, Font.Regular, Muted);
        sheet.Item("MivelShopPurchaseConfirmButton").High(52).SlabButton("CONFIRM PURCHASE", gold: true);
        sheet.Item("MivelShopPurchaseCancelButton").High(46).SlabButton("Cancel");
    }

    static void Offer(Node sheet)
    {
        sheet.Item("Offer").High(56).With(offer =>
        {
            offer.Placed("Badge", 0, 0, 56, 56).Tint(Gold, corner: 16).Node
                .Filled("MivelShopOfferIcon", 4, 4, 4, 4).Say("", 20, Font.Bold, Color.Black);
            // Status takes 4 to 22 from the top and the name 22 to 52, both 14 clear of the badge.
            offer.Filled("MivelShopOfferStatus", 70, 34, 0, 4).Say("", 11, Font.Bold, Mint, TextAlign.Left);
            offer.Filled("MivelShopOfferName", 70, 4, 0, 22).Say("", 19, Font.Bold, White, TextAlign.Left);
        });
        sheet.Prose("MivelShopOfferDescription", "", 15, Font.SemiBold, White);
        sheet.Item("Facts").SlabColumn(4).With(facts =>
        {
            // The node is called Benefit, but the player reads its value under "Valid for".
            facts.FactRow("BenefitRow", "Valid for", "MivelShopOfferBenefit");
            facts.FactRow("EligibilityRow", "Eligibility", "MivelShopOfferEligibility");
        });
        sheet.Prose("MivelShopOfferAvailability", "", 13, Font.Regular, Muted);
        sheet.Item("MivelShopOfferActionButton").High(52).SlabButton("VIEW OFFER", gold: true);
        sheet.Item("MivelShopOfferDismissButton").High(46).SlabButton("Not now");
    }
}
