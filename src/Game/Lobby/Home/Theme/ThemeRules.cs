using static LudoMivel.Game.LudoMivelAAAHomeTheme;
using static LudoMivel.Game.ThemeRule;

namespace LudoMivel.Game;

/// <summary>The themes of home's panels as one table, by the names of their objects. Later rows win.</summary>
static class ThemeRules
{
    static readonly Color
        Amber = Color.Hex("#F8B52F"), Yellow = Color.Hex("#FFDF32"), OnYellow = Color.Hex("#111111"),
        DepositSheet = Color.Hex("#07070A"), LabelColor = LudoMivelAAAHomeTheme.Label;

    static readonly string[]
        ChipStarts =
            ["AirtimeDataType_", "GiftCardBrand_", "WithdrawMethod", "DepositMethod", "WithdrawSaveAccountChip_"],
        YellowHeads =
        [
            "MivelShopPanelHead", "MivelShopHighVisPanelHead", "NotificationsPanelHead", "HistoryCenterPanelHead",
            "SettingsPanelHead", "RewardsCenterPanelHead", "ProfilePanelHead", "DuelPanelHead", "ArenaPanelHead",
            "GlobalCombatPanelHead", "RideroVarPanelHead",
        ];

    static readonly ThemeRule
        Inner = At("Inner"),
        Sheet = Deep("SheetCard").Or(Itself),
        Glass = Itself with { Fill = GlassFill, Border = GlassBorder },
        YellowCard = Itself with { Fill = Yellow, Border = Golden(0.22f) },
        YellowMark = Itself with { Fill = Color.Hex("#F4C736"), Caption = Color.Hex("#141414") },
        FieldLabels = Ending("Label").If(label => !Holds(label, "Item")) with
        {
            Ink = LabelColor,
            Size = FieldLabelSize,
        },

        Summaries = Ending("SummaryBox").Holding(
            Itself with { Fill = SummaryFill, Border = SummaryBorder },
            Inner with { Fill = SummaryFill },
            Inner.Holding(Ending("Row").Holding(
                At("Label") with { Ink = Muted, Size = SummaryLabelSize },
                At("Value") with { Ink = Text, Size = SummaryValueSize }))),

        Notes = All(node => Ends(node, "Note") || Holds(node, "BackendNote")).Holding(
            Itself with { Fill = NoteFill, Border = NoteBorder, Caption = NoteText },
            Itself.If(note => Holds(note, "Danger")) with
            {
                Fill = DangerNoteFill,
                Border = DangerNoteBorder,
                Caption = DangerNoteText,
            }),

        Controls = Itself.Holding(
            All(IsChip) with { Then = PaintChip },
            All(node => IsChip(node) && Starts(node, "GiftCardBrand_"))
                .Holding(At("BrandLogo") with { Fill = BrandLogoFill }),
            Deep("AirtimeDetectButton") with { Fill = NoteFill, Border = NoteBorder, Caption = GoldSoft },
            All(node => node.Get<InputField>() != null || node.Get<DropDown>() != null) with
            {
                Fill = InputFill,
                Border = InputBorder,
            },
            Each("DepositMobileSubmitButton", "DepositTransferMadePaymentButton", "DepositTransferSubmitButton",
                "DepositCardSubmitButton", "WithdrawSubmitButton", "AirtimeSubmitButton", "GiftCardSubmitButton",
                "PurchaseSummaryConfirmButton") with
            {
                Fill = Gold,
                Caption = SubmitText,
            }),

        HeroValue = At("BalanceValue").Or(Deep("BalanceValue")) with { Ink = Color.Hex("#080603") },
        HeroSub = Deep("WalletHeroSub").Or(At("BalanceSub"));

    public static readonly ThemeRule Wallet = Itself.Holding(
        Deep("WalletWideBalanceCard", "WalletBalanceHero").If(card => card.MaybeChild("Inner") != null).Holding(
            Itself.If(HasMiniRow).Holding(
                Itself with { Fill = Amber },
                Inner with { Fill = Amber },
                Inner.Holding(
                    HeroValue with { Size = LudoMivelAAAWalletPanelLayoutUtility.Wf(39) },
                    HeroSub with
                    {
                        Ink = new(0.118f, 0.067f, 0.004f, 0.66f),
                        Size = LudoMivelAAAWalletPanelLayoutUtility.Wf(11),
                    })),
            Itself.If(card => !HasMiniRow(card)).Holding(Inner.Holding(
                HeroValue with { Then = Enlarge },
                HeroSub with { Ink = new(0.067f, 0.067f, 0.067f, 0.76f) })),
            Itself.If(card => (card.MaybeBelow("WalletHeroGradient") ?? card.MaybeBelow("WalletMascotStage")) != null)
                .Holding(Itself with { Fill = Amber }, Inner with { Fill = Color.White.WithAlpha(0) }),
            Inner.Holding(Deep("WalletTotalBalanceLabel").Or(At("BalanceKicker/Kicker")) with
            {
                Ink = new(0.11f, 0.059f, 0, 0.78f),
            })),
        All(node => Starts(node, "WalletHistoryRow")).Holding(
            At("TextCol/Title", "Title") with { Ink = Text },
            At("TextCol/Subtitle", "Subtitle") with { Ink = Color.Hex("#85808D") }),
        Deep("WalletHistoryViewAllButton") with { Caption = SubmitText });

    public static readonly ThemeRule Deposit = Itself.Holding(
        Sheet.Holding(
            Itself with { Fill = DepositSheet },
            Inner with { Fill = DepositSheet },
            At("Inner/Scroll") with { Then = scroll => scroll.Box.Stretch(70, 54, 70, 66) },
            At("Inner/Scroll/Viewport/Content") with { Then = stack => stack.Get<ColumnGroup>()?.Spacing = 22 }),
        Deep("DepositPanelHead").Holding(YellowCard, Inner.Holding(
            Itself with { Fill = Yellow },
            At("DepositHeroSheen") with { Active = true },
            At("DepositKicker/Kicker") with { Ink = OnYellow.WithAlpha(0.82f) },
            At("Title") with { Ink = OnYellow, Size = 62 },
            At("Subtitle") with { Ink = OnYellow.WithAlpha(0.76f), Size = 28 },
            At("HeadIcon").Holding(YellowMark))),
        Deep("DepositFormCard").Holding(Glass, At("DepositFormHighlight") with { Active = false }, FieldLabels),
        Summaries,
        Notes,
        Controls);

    public static readonly ThemeRule Money = Itself.If(panel => !IsRedesignedShop(panel)).Holding(
        Sheet.Holding(Itself with { Fill = PanelBg }, Inner with { Fill = PanelBg }),
        All(node => node.Get<Picture>() != null && (Ends(node, "HeadGlow") || Ends(node, "HeadAura"))) with
        {
            Active = false,
        },
        new ThemeRule(panel => [panel.MaybeBelow(panel.Name + "Head")]).Or(Deep("MivelShopPanelHead"))
            .Holding(YellowCard, Inner.Holding(
                Itself with { Fill = Yellow },
                At("BalanceKicker/Kicker") with { Ink = OnYellow.WithAlpha(0.82f) },
                At("BalanceValue") with { Ink = OnYellow, Then = Enlarge },
                At("Title") with { Ink = OnYellow },
                At("BalanceSub", "Subtitle") with { Ink = OnYellow.WithAlpha(0.76f) },
                At("WalletMark", "HeadIcon").Holding(YellowMark))),
        Ending("PanelHead").If(head => !YellowHeads.Contains(head.Name)).Holding(
            Itself with { Fill = HeadFill, Border = HeadBorder },
            Itself.If(head => head.Name != "WalletPanelHead").Holding(At("Inner/Title") with { Size = 32.64f }),
            Inner.Holding(
                Itself with { Fill = HeadFill },
                At("Eyebrow") with { Ink = Gold, Size = HeadEyebrowSize, Spacing = 3.4f },
                At("Title") with { Ink = Text },
                At("Subtitle") with { Ink = Subtitle, Size = HeadSubtitleSize },
                At("HeadIcon") with { Fill = BackButtonFill, Caption = Gold },
                At(OfForms("HeadVignette")) with { Fill = HeadVignette }),
            new ThemeRule(head => [head.MaybeBelow(head.Name.Replace("PanelHead", "PanelClosePanelButton"))])
                .Or(Ending("ClosePanelButton")) with
            {
                Fill = BackButtonFill,
                Border = BackButtonBorder,
                Caption = Text,
            }),
        All(IsBalanceCard).Holding(Glass, Inner.Holding(
            At("Label") with { Ink = LabelColor, Size = BalanceLabelSize, Spacing = 3.4f },
            At("Amount") with { Size = BalanceAmountSize, Then = PaintAmount },
            At("Sub") with { Ink = Subtle, Size = BalanceSubSize },
            At("Mini") with { Ink = Text })),
        Ending("FormCard").Holding(
            Itself with { Fill = FormFill, Border = FormBorder },
            At(OfForms("FormHighlight")) with { Fill = FormHighlight },
            FieldLabels),
        Summaries,
        All(IsUtilityGlassCard).Holding(
            Itself.If(card => !IsChosenAccount(card)).Holding(Glass),
            Itself.If(IsChosenAccount) with { Fill = ChipActiveFill, Border = ChipActiveBorder },
            At("Inner/Title") with { Ink = Text },
            At("Inner/Subtitle") with { Ink = Muted }),
        Notes,
        Deep("AirtimeDetectStatus").Holding(
            Itself with { Fill = StatusWarnFill, Border = StatusWarnBorder, Caption = StatusWarnText },
            Inner with { Fill = StatusWarnFill },
            At("Inner/Dot", "Row/Dot") with { Fill = Gold }),
        Controls,
        Ending("SummaryGlow").If(glow => glow.IsActive) with { Fill = SummaryGlow },
        All(node => node.IsActive && Holds(node, "GoldParticle_")) with { Then = DimParticle });

    static bool Starts(Node node, string start) => node.Name.StartsWith(start, StringComparison.Ordinal);

    static bool Ends(Node node, string end) => node.Name.EndsWith(end, StringComparison.Ordinal);

    static bool Holds(Node node, string part) => node.Name.Contains(part);

    static string[] OfForms(string part) => ["Deposit" + part, "Withdraw" + part, "Airtime" + part, "GiftCard" + part];

    static bool HasMiniRow(Node card) => card.MaybeBelow("WalletHeroMiniRow") != null;

    static bool IsRedesignedShop(Node panel) =>
        panel.Name is "MivelShopPanel" or "MivelShopHighVisPanel" && panel.MaybeBelow("MivelShopMainCard") != null;

    static bool IsBalanceCard(Node node) => node.Parent is { } grid && Ends(grid, "BalanceGrid")
        && (node.MaybeAt("Inner/Amount") ?? node.MaybeAt("Inner/Label")) != null;

    static bool IsUtilityGlassCard(Node node) => node.Get<Picture>() != null && (Starts(node, "WithdrawSavedAccount_")
        || node.Name is "WithdrawAddAccountBox" or "DepositReferenceBox" or "DepositPaystackCard");

    static bool IsChosenAccount(Node card) => Holds(card, "SavedAccount") && card.Get<Outline>()?.Color.A > 0.25f;

    static bool IsChip(Node node) => node.Get<Button>() != null
        && (Holds(node, "Chip_") || Holds(node, "ProductMethod_") || ChipStarts.Any(start => Starts(node, start)));

    /// <summary>A chip that its panel shows as chosen stays so.</summary>
    static void PaintChip(Node chip)
    {
        var (face, edge) = (chip.Get<Button>()!.TargetGraphic as Picture ?? chip.Get<Picture>(), chip.Get<Outline>());
        var chosen = edge?.Color is { R: > 0.9f, A: > 0.25f } || face?.Color is { R: > 0.9f, G: > 0.7f, A: > 0.11f };
        edge?.Color = chosen ? ChipActiveBorder : ChipIdleBorder;
        if (face is null) return;
        face.Color = chosen ? ChipActiveFill : ChipIdleFill;
        foreach (var text in face.Node.EachBelow<Label>(inactive: true))
            text.Color = chosen ? ChipActiveText : ChipIdleText;
    }

    static void PaintAmount(Node amount)
    {
        if (amount.Get<Label>() is { } text) text.Color = text.Color is { R: > 0.95f, G: > 0.8f } ? GoldSoft : Text;
    }

    static void Enlarge(Node value)
    {
        if (value.Get<Label>() is { Size: < 70 } text) text.Size = 86;
    }

    static void DimParticle(Node particle)
    {
        if (particle.Get<Picture>() is { } dot) dot.Color = Golden(Math.Min(dot.Color.A, ParticleGold.A + 0.04f));
    }
}
