using static LudoMivel.Game.NoticeColors;

namespace LudoMivel.Game;

/// <summary>A notice on the screen, until the player puts it away or its scene goes.</summary>
public sealed class LeftMatchCard : Component
{
    const float Width = 850, Height = 700, Corner = 26, Settling = 3;
    const string Eyebrow = "MATCH UPDATE";

    public static LeftMatchCard ShowPopup(HomeNotice notice)
    {
        App.Clock.Scale = 1;
        Stage.InputIfMissing()?.Node.KeepAcrossLoads();
        Find.First<LeftMatchCard>()?.Node.DestroyNow();
        var canvas = new Node("MatchLeftNoticeCanvas");
        canvas.Layered(CanvasOrders.Notice);
        var card = canvas.Add<LeftMatchCard>();
        card.Build(canvas.Filled("Root"), notice);
        LegacyOverlayTheme.ApplyTree(canvas);
        LudoMivelAAAHomeController.Instance.OrNull()?.Run(AskForRefund());
        return card;
    }

    public void ClosePopup()
    {
        App.Clock.Scale = 1;
        LeftMatchHomeNotice.MarkRead();
        Node.Destroy();
    }

    protected override void OnEnable() => App.Back.Add(this, BackRanks.Notice, () =>
    {
        ClosePopup();
        return true;
    });

    protected override void OnDestroy() => LeftMatchHomeNotice.CancelExplicitQuit();

    /// <summary>
    /// A refund is booked when the others have reported the end, which is after home has read the wallet.
    /// </summary>
    static IEnumerator AskForRefund()
    {
        yield return Wait.RealSeconds(Settling);
        PlayerMoney.Moved();
    }

    void Build(Node root, HomeNotice notice)
    {
        root.Filled("Dim").Tint(Color.Black.WithAlpha(0.72f), takesHits: true);
        root.Centred("Shadow", Width + 14, Height + 14, -12).Tint(Color.Black.WithAlpha(0.58f), Corner + 4);
        var card = root.Centred("MatchLeftCard", Width, Height);
        card.Tint(CardColor, Corner, takesHits: true);
        card.Add<Outline>(rim => (rim.Color, rim.Distance) = (GoldColor.WithAlpha(0.65f), new Vector2(2, -2)));
        card.Hung("GoldAccent", new Vector2(0.5f, 1), new Vector2(0, -24), new Vector2(170, 6)).Tint(GoldColor, 3);
        card.Between("Eyebrow", 0.10f, 0.84f, 0.90f, 0.91f).Say(Eyebrow, 26, Font.Bold, GoldColor);
        card.Between("Title", 0.08f, 0.72f, 0.92f, 0.84f).Say(notice.Title, 54, Font.Bold, Color.White);

        // A status that only repeats the eyebrow leaves its room to the words.
        var hasStatus = !notice.Status.IsBlank() && notice.Status.Word() != Eyebrow.Word();
        var (foot, middle) = hasStatus ? (0.37f, 0.50f) : (0.27f, 0.42f);
        card.Between("Message", 0.08f, middle, 0.92f, 0.71f).Say(notice.Message, 38, Font.Bold, PrimaryTextColor);
        card.Between("Detail", 0.10f, foot, 0.90f, middle).Say(notice.Detail, 32, Font.Regular, SecondaryTextColor);

        var status = card.Between("Status", 0.22f, 0.26f, 0.78f, 0.34f);
        status.Active = hasStatus;
        status.Tint(GoldColor.WithAlpha(PillAlpha), corner: 28);
        status.Filled("StatusText", 10, 0, 10).Say(notice.Status.ToUpperInvariant(), 25, Font.Bold, GoldColor);

        var okay = card.Between("OkayButton", 0.10f, 0.06f, 0.90f, 0.21f);
        var face = okay.Tint(GoldColor, Corner, takesHits: true);
        okay.Filled("Text", 10, 0, 10).Say(notice.Button.Or(HomeNotice.Default.Button).ToUpperInvariant(), 36,
            Font.Bold, new Color(0.04f, 0.04f, 0.04f));
        okay.Add<Button>(button => button.TargetGraphic = face).Clicked.Add(ClosePopup);
    }
}
