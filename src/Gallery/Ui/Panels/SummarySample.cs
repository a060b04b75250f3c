/*
 * Keeps one summary sheet over a menu and fills it anew for each kind. Show takes a presentation,
 * hooks the counter to it and opens the sheet; the sheet's own buttons come back through Confirm
 * and Hide, which were handed over when it was made. The Opener shows the first kind without a
 * press.
 */
using static LudoMivel.Game.LudoMivelAAAPurchaseSummaryOverlay;

namespace LudoMivel.Gallery;

/// <summary>The purchase summary as a purchase, a top-up and a full receipt; the page counts what was bought.</summary>
static class SummarySample
{
    /// <summary>
    /// Names the scenes and the menu buttons, and picks the presentation. Full has no case of its
    /// own there, so a new kind without one would show the full receipt too.
    /// </summary>
    public static readonly string[] Kinds = ["Purchase", "TopUp", "Full"];

    /// <summary>
    /// The order matters, as the shorter sheets take rows from the front: a top-up the first three,
    /// to the total, and a purchase five, to the phone number. The total is 1,250.00 plus 12.50.
    /// </summary>
    static readonly SummaryRow[] Rows =
    [
        new("Amount", "D1,250.00"), new("Fee", "D12.50"), new("Total", "D1,262.50"), new("Paid from", "Play balance"),
        new("Phone number", "+220 712 3456"), new("Network", "Kairaba Mobile"), new("Country", "Gambia"),
        new("Package", "12 GB for 30 days"), new("Recipient", "Awa Touray"), new("Reference", "MP-2048-7731-0094"),
        new("Arrives", "Within a minute"), new("Balance after", "D737.50"),
    ];

    public static void Build(Node root, string first)
    {
        var menu = root.Filled("Menu", 90, 90, 90, 90).Column(28, Alignment.Center);
        var tally = menu.Paragraph("Tally", "Confirmed: 0", 44);
        var confirmed = 0;
        // Set to null first because Confirm and Hide use it and are passed to the very call that
        // creates it. Neither may run before that call returns.
        LudoMivelAAAPurchaseSummaryOverlay summary = null!;
        summary = root.PurchaseSummary(confirm: Confirm, dismiss: Hide);
        summary.Node.Add<BackCloses>();
        foreach (var kind in Kinds) menu.Offer($"Show{kind}", kind, () => Show(kind));
        root.Add<Opener>().Show = _ => Show(first);

        void Show(string kind)
        {
            var presentation = Presentation(kind);
            presentation.OnConfirm = () => tally.Text = $"Confirmed: {++confirmed}";
            // Filled before it is switched on, and laid out last, when the rows and the note are
            // there to be measured.
            summary.Configure(presentation);
            summary.Node.Active = true;
            LudoMivelAAAOverlayLayoutUtility.ApplyOnOpen(summary.Node);
        }

        void Confirm()
        {
            // A top-up only leads on to paying, so nothing is counted and the sheet stays open.
            // Otherwise confirming has to come before Hide, which clears the summary.
            if (summary.IsTopUpMode) return;
            summary.Confirm();
            Hide();
        }

        void Hide()
        {
            summary.Clear();
            summary.Node.Active = false;
        }
    }

    static SheetPresentation Presentation(string kind) => kind switch
    {
        "Purchase" => new() { Eyebrow = "Airtime", Title = "Confirm your top-up", Rows = Rows[..5] },
        "TopUp" => new()
        {
            Eyebrow = "Not enough balance",
            Title = "Add D262.50",
            Rows = Rows[..3],
            Note = "Choose how to pay. Your purchase goes on as soon as the money has arrived.",
            ConfirmLabel = "Choose a way to pay",
            ShowPayOptions = true,
            TopUpMode = true,
        },
        _ => new()
        {
            Eyebrow = "Data package",
            Title = "Review your order",
            Rows = Rows,
            Note = "A package cannot be returned once it was sent. Check the phone number before you confirm. "
                + "If the network refuses the order, the whole sum goes back to your balance within the hour.",
        },
    };
}
