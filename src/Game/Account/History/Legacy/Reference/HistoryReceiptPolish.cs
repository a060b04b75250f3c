/*
 * Keeps a receipt card in step with the record that the presenter offers. OnEnable finds theme and
 * presenter, builds the card if there is none and clears the remembered record, which forces a
 * full redraw. After that OnLateUpdate polls through Refresh, which writes to the card only when
 * the content differs from last time. A new record replaces the texts, the status colours and the
 * whole list of fields.
 */
using static LudoMivel.Game.Legacy.ReceiptWords;
using Sign = LudoMivel.Game.Legacy.ReceiptPremiumGraphic.Sign;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Turns the timeline's detail sheet into a receipt card. The prototype's receipt replaced it; shown in
/// "Legacy.History.Comfort".
/// </summary>
[Single, Order(35000)]
public sealed partial class HistoryReceiptPolish : Component
{
    static readonly Color Green = Color.Hex("#64DC8C"), Red = Color.Hex("#FF7474"), Blue = Color.Hex("#80BAFF");

    static readonly WordRules<(Color Tone, Sign Symbol)> Tones = new(
        ("refund", (Blue, Sign.Arrow)), ("fail|cancel", (Red, Sign.Cross)), ("pend|process", (Gold, Sign.Clock)));

    HistoryReferenceTheme? theme;
    LudoMivelAAAHistoryCenterV3Controller? presenter;
    Card? card;
    /// <summary>
    /// The record that the card shows now; null makes the next Refresh draw again.
    /// </summary>
    LudoMivelAAAHistoryDetailRecord? last;
    Vector2 screen;

    /// <summary>"PENDING_REVIEW" reads "Pending review".</summary>
    public static string Friendly(string? raw)
    {
        var text = raw.Or("").Replace('_', ' ');
        // Capitals are lowered only if the whole text is in capitals: "ORDER_ID" becomes "Order
        // id", while "Order ID" stays as it is.
        if (text == text.ToUpperInvariant()) text = text.ToLowerInvariant();
        return text == "" ? "" : char.ToUpperInvariant(text[0]) + text[1..];
    }

    protected override void OnEnable()
    {
        if (ActivityPrototypeLayout.Owns(Node)) return;
        theme = Node.GetAbove<HistoryReferenceTheme>(inactive: true);
        presenter = Node.GetAbove<LudoMivelAAAHistoryCenterV3Controller>(inactive: true);
        if (theme?.countryFont is null || presenter is null)
        {
            Log.Error("Receipt premium needs the Country font and existing History V3 presenter.");
            return;
        }
        // A failed Build leaves null here, so the next enabling tries again.
        card ??= Build();
        LudoMivelPopupBorder.Attach(Box);
        last = null;
        Refresh();
    }

    protected override void OnLateUpdate()
    {
        if (card is null || ActivityPrototypeLayout.Owns(Node)) return;
        Refresh();
        // Row heights depend on the box's width, so a new screen size has to bring new rows. The
        // record is forgotten after this frame's Refresh, and the next frame draws them.
        if (screen != App.Screen.Size) (screen, last) = (App.Screen.Size, null);
    }

    void Refresh()
    {
        if (card is null || presenter == null || !presenter.TryGetPremiumReceipt(out var record)
            || ReferenceEquals(record, last)) return;
        // Record equality would compare Meta by reference if it is a plain collection. So Meta is
        // compared entry by entry, and the other members are compared with the new Meta put into
        // the old record. An equal copy then causes no redraw, and the list keeps its scroll
        // position.
        var isSame = last is not null && last.Meta.SequenceEqual(record.Meta)
            && last with { Meta = record.Meta } == record;
        // Stored even when the content is the same, so that the next frame can stop at the
        // reference check.
        last = record;
        if (isSame) return;
        card.Title.Text = record.Title ?? "Activity";
        card.Amount.Text = record.Amount.Or(HistoryFormats.EmDash);
        // The first sign decides: "+50" is green, "-50" is red, and "50" or the dash for a missing
        // amount is gold.
        card.Amount.Color = card.Amount.Text switch { ['+', ..] => Green, ['-' or '−', ..] => Red, _ => Gold };
        ShowStatus(card, record.Status);
        ShowFields(card.Fields, record);
    }

    static void ShowStatus(Card card, string status)
    {
        // When no rule fits, a settled status such as "paid" gets a green check and another one a
        // muted Info sign.
        var (tone, symbol) = Tones.Of(status, IsSettled(status) ? (Green, Sign.Check) : (Muted, Sign.Info));
        var (badge, pill) = (card.Badge, card.Pill);
        (card.Status.Text, card.Status.Color) = (Friendly(status), tone);
        badge.Node.Active = pill.Node.Active = !status.IsBlank();
        (badge.Top, badge.Bottom) = (Color.Hex("#19334C").Blend(tone, 0.18f), Color.Hex("#102638"));
        (badge.Rim, badge.Symbol) = (tone, symbol);
        (pill.Top, pill.Bottom) = (Color.Hex("#102538").Blend(tone, 0.12f), Color.Hex("#102333"));
        pill.Rim = tone.WithAlpha(0.26f);
    }

    void ShowFields(ScrollView list, LudoMivelAAAHistoryDetailRecord record)
    {
        var content = list.Content!.Node;
        // Hidden at once, because a destroyed row stays until the frame ends and would stand among
        // the new ones. The loop runs over a copy, as the children change meanwhile.
        foreach (var row in content.Children.ToArray()) row.Hidden().Destroy();
        var fields = HistoryRecords.BuildMetaRows([.. record.Meta]);
        // A record that yields no rows still shows its reference and status.
        if (fields is [])
            fields = HistoryRecords.BuildMetaRows(
                ("Reference", record.CopyReference), ("Status", Friendly(record.Status)));
        foreach (var (label, value) in fields) AddRow(content.Filled("ReceiptField"), Friendly(label), value);
        // The scrolling is stopped before the list goes back to its start, or its momentum would
        // carry the new record's fields away.
        list.Stop();
        content.Box.Position = Vector2.Zero;
    }

    void AddRow(Node row, string label, string value)
    {
        // The floor of 300 keeps the texts measurable while the box has little or no width.
        var width = Math.Max(300, 0.87f * Box.Width);
        var name = Text(row.Item("FieldLabel").AtShares(0.035f, 0.08f, 0.34f, 0.84f), label, 30, Muted);
        var words = Text(row.Item("FieldValue").AtShares(0.405f, 0.08f, 0.56f, 0.84f), value, 32, Color.White);
        (name.Align, words.Align) = (TextAlign.MidlineLeft, TextAlign.MidlineRight);
        // Friendly has already made the first letter a capital, so a raw "opponents" or
        // "OPPONENTS" matches here too.
        words.Verbatim = label.StartsWith("Opponents");
        // Undoes the shrinking to one line that Text has set up. This has to precede the measuring
        // below, which counts on wrapped lines at full size.
        foreach (var text in (Label[])[name, words]) (text.AutoSize, text.Wrap) = (false, true);
        // The shares are those of the two columns. A box 1000 wide gives 870, so the texts are
        // measured at 295.8 and 487.2. If the taller is 120, the row is 148 high; if it is 60, the
        // least height of 102 holds.
        row.FixedHeight(Math.Max(102, Math.Max(name.HeightAt(0.34f * width), words.HeightAt(0.56f * width)) + 28));
        row.Item("FineDivider").AtShares(0.035f, 0, 0.93f, 0.012f).Tint(new(0.48f, 0.64f, 0.85f, 0.12f));
    }

    sealed record Card(
        Label Title, Label Amount, Label Status, ReceiptPremiumGraphic Badge, ReceiptPremiumGraphic Pill,
        ScrollView Fields);
}
