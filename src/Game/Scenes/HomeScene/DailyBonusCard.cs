namespace LudoMivel.Game;

/// <summary>The lobby's card that gives the daily bonus, and invites friends once that is claimed.</summary>
static class DailyBonusCard
{
    /// <summary>Makes "DailyBonusCard" as an item of a column.</summary>
    public static Node Build(Node stack) => stack.Item("DailyBonusCard").High(200).With(card =>
    {
        card.Surface(SurfaceLook.NavyButton with { Radius = 44, Rim = AppVisualPalette.GoldBottom });
        card.Hung("BonusGift", Anchor.Left, new(24, 4), new(150)).Show("Heroes/gift");
        var copy = card.Filled("BonusCopy", left: 192, bottom: 22, right: 310, top: 16);
        copy.Topped("BonusTitle", 60, down: 14).Say("", 42, Font.Bold, AppVisualPalette.Text, TextAlign.Left);
        copy.Topped("BonusSub", 46, down: 72).Say("", 30, Font.Medium, AppVisualPalette.Muted, TextAlign.Left);
        copy.Footed("DailyBonusStatusText", 44).Say("", 28, Font.Bold, AppVisualPalette.GoldRim, TextAlign.Left);
        var button = card.Hung("DailyBonusClaimButton", Anchor.Right, new(-32, 4), new(260, 108));
        button.Button(SurfaceLook.GoldButton);
        button.Filled("ClaimButtonText", 14, 0, 14).Say("", 34, Font.Bold, AppVisualPalette.Ink);
        card.Add<LudoMivelDailyBonusCardBinder>();
    });
}
