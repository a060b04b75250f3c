using static System.FormattableString;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Refer-and-earn as cards that shrink until all fit. <see cref="ReferReferenceView"/> replaced it; shown in
/// "Legacy.Refer.Cards".
/// </summary>
[Single]
public sealed class ReferCardsView : Component
{
    const float Margin = 32, HeadRoom = 248, SlotHeight = 96;

    public Label invited = null!, qualified = null!, state = null!;
    public Node applySlot = null!;
    public ScrollView pageScroll = null!;
    public (Box Card, float Height)[] cards = [];
    [MayBeEmpty] public Box[] stepBadges = [];

    Node? entry;

    LudoMivelAAAReferEarnPanelBackendBinder Backend => Get<LudoMivelAAAReferEarnPanelBackendBinder>()!;

    protected override void OnEnable()
    {
        Backend.StateChanged += Refresh;
        Refresh();
    }

    protected override void OnDisable() => Backend.StateChanged -= Refresh;

    protected override void OnLateUpdate()
    {
        if (!Node.IsShown) return;
        if (entry is null && (entry = Get<LudoMivelAAAReferralApplyCodeSheet>()?.entryButton?.Node) is not null)
            Adopt();
        Fit();
    }

    static void PlaceRow(Box row, float top, float height)
    {
        (row.AnchorMin, row.AnchorMax, row.Pivot) = (new(0, 1), Vector2.One, new(0.5f, 1));
        (row.Position, row.SizeDelta) = (new(0, -top), new(0, height));
    }

    void Refresh()
    {
        var (summary, loaded) = (Backend.Summary, Backend.HasLoaded);
        invited.Text = loaded ? Invariant($"{summary.ReferralInvited:N0}") : "—";
        qualified.Text = loaded ? Invariant($"{summary.ReferralQualified:N0}") : "—";
        state.Text = Backend.IsLoading ? "Loading referral details…"
            : !loaded ? LudoMivelSession.HasAuthToken ? Backend.StatusMessage : "Sign in to load your referral details."
            : summary.ReferralEnabled ? "Your personal invite is ready to share." : "Referrals are currently paused.";
    }

    void Adopt()
    {
        entry!.SetParent(applySlot);
        entry.Loose().Box.Stretch();
        entry.Get<Picture>()?.Color = AppVisualPalette.NavyTop;
        foreach (var text in entry.AllBelow<Label>(inactive: true))
            (text.Color, text.Size, text.AutoSize, text.MinSize, text.MaxSize) = (Color.White, 30, true, 26, 30);
    }

    void Fit()
    {
        var (page, safe) = (pageScroll.Box, HomePrototypeLayout.SafeArea);
        var room = page.Parent!.Rect;
        var (low, high) = (page.Parent.FromScreen(safe.Min) - room.Min, room.Max - page.Parent.FromScreen(safe.Max));
        page.OffsetMin = Vector2.Max(low, default) + new Vector2(Margin);
        page.OffsetMax = -Vector2.Max(high, default) - new Vector2(Margin, HeadRoom);

        var (height, wanted, top) = (Math.Max(page.Height, 1), 0f, 0f);
        var gap = Math.Clamp(0.018f * height, 16, 40);
        foreach (var card in cards) wanted += card.Height;
        var free = height - 80 - gap * cards.Length - (entry is { Active: true } ? gap + SlotHeight : 0);
        var share = Math.Min(Math.Max(free, 1) / Math.Max(wanted, 1), 1);
        foreach (var (card, preferred) in cards)
        {
            PlaceRow(card, top, share * preferred);
            top += gap + share * preferred;
        }
        foreach (var badge in stepBadges) badge.SetWidth(badge.Height);
        PlaceRow(state.Box, top, 64);
        PlaceRow(applySlot.Box, top + 64 + gap, SlotHeight);
        pageScroll.Enabled = false;
        PlaceRow(pageScroll.Content!, 0, height);
    }
}
