using static LudoMivel.Game.NoticeColors;

namespace LudoMivel.Game;

/// <summary>The card of the reconnect banner, on a backdrop that takes all taps.</summary>
sealed record ReconnectCard(DotSpinner Spinner, Label Title, Label Message, Picture Pill, Label Status)
{
    const float Width = 836, Height = 520, Corner = 26;

    public static ReconnectCard Build(Node root)
    {
        root.Filled("Backdrop").Tint(BackdropColor, takesHits: true);
        root.Centred("CardShadow", Width + 22, Height + 22, -10).Tint(Color.Black.WithAlpha(0.55f), Corner + 4);
        root.Centred("CardBorder", Width + 8, Height + 8).Tint(CardBorderColor, Corner + 4);
        var card = root.Centred("ReconnectCard", Width, Height);
        card.Tint(CardColor, Corner);
        card.Hung("GoldAccent", new Vector2(0.5f, 1), new Vector2(0, -22), new Vector2(190, 6)).Tint(GoldColor, 3);
        var spinner = DotSpinner.Build(card, "ReconnectSpinner", up: 146);
        var title = card.Centred("ReconnectTitle", 740, 66, 42).Say("", 48, Font.Bold, PrimaryTextColor);
        var message = card.Centred("ReconnectMessage", 720, 112, -56).Say("", 34, Font.Regular, SecondaryTextColor);
        var pill = card.Centred("StatusPill", 720, 64, -176);
        var face = pill.Tint(GoldColor, corner: 30);
        var view = new ReconnectCard(spinner, title, message, face,
            pill.Filled("StatusText", 10, 0, 10).Say("", 26, Font.Bold, GoldColor));
        view.Show(BannerCopy.Default);
        return view;
    }

    public void Show(BannerCopy copy)
    {
        var tone = copy.IsGoodNews ? GreenColor : GoldColor;
        (Title.Text, Message.Text, Status.Text) = (copy.Title, copy.Body, copy.Status.ToUpperInvariant());
        (Status.Color, Pill.Color) = (tone, tone.WithAlpha(PillAlpha));
        Spinner.Paint(tone);
    }
}
