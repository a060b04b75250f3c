using static LudoMivel.Game.DepositMethods;

namespace LudoMivel.Game;

/// <summary>"Add Money": a method, an amount and their summary. All else is typed on the provider's page.</summary>
public sealed class DepositPage
{
    static readonly string[] Offered = [Mobile, Bank, Card, Stablecoin];

    static readonly string[] UnusedInputs =
        ["WalletDepositPhoneInput", "WalletDepositCardNumberInput", "WalletDepositBankNumber"];

    /// <summary>They only name the chips, which show what is usual in the player's currency.</summary>
    static readonly string[] ChipIds = ["100", "250", "500", "1000"];

    readonly LudoMivelAAAWalletV3Controller screen;
    readonly DropDown? methods;
    readonly InputField? amount;
    readonly Button? review, back, refresh;
    readonly Button?[] chips;
    readonly List<string> depositMethodKeys = [];

    internal DepositPage(LudoMivelAAAWalletV3Controller screen)
    {
        this.screen = screen;
        methods = Panel.Maybe<DropDown>("WalletDepositMethodDropdown");
        amount = Panel.Maybe<InputField>("WalletDepositAmountInput");
        review = Panel.Maybe<Button>("WalletDepositReviewButton");
        back = Panel.Maybe<Button>("WalletDepositBackButton");
        refresh = Panel.Maybe<Button>("WalletDepositRefreshButton");

        chips = Array.ConvertAll(ChipIds, id => Panel.Maybe<Button>("WalletDepositAmountChip_" + id));
        foreach (var (place, chip) in chips.Index()) chip.Wire(() => ChooseQuickAmount(place));
        methods?.Changed.Add(_ => OnDepositMethodChanged());
        amount?.Changed.Add(_ => RefreshDepositSummary());
        Panel.Maybe<DropDown>("WalletDepositOperatorDropdown")?.Changed.Add(_ => OnDepositOperatorChanged());
        Backend?.DepositMethodConfigChanged += OnDepositMethodConfigChanged;
    }

    public string SelectedDepositMethod { get; private set; } = Mobile;

    public decimal Amount => WalletAmountInput.ParseOrZero(amount?.Text);

    Node Panel => screen.Node;

    LudoMivelAAADepositPanelBackendBinder? Backend => screen.DepositBackend;

    decimal[] QuickSums =>
        QuickAmounts.ToAdd((Backend?.WalletCurrencyCode).Or(WalletForms.ResolveSessionCurrencyCode()));

    string CurrentKey => depositMethodKeys.ElementAtOrDefault(methods?.Value ?? -1) ?? "";

    public string FormatDepositMoney(decimal value, bool spaced) => Backend?.WalletCurrencyCode is { Length: > 0 } code
        ? LudoMivelAAAWalletV3Controller.FormatCurrencyAmount(code, value, spaced)
        : "—";

    /// <summary>What comes on top of a deposit of so much.</summary>
    public decimal BonusOn(decimal value) => Backend?.Bonuses.Sum(bonus => bonus.On(value)) ?? 0;

    public void Refresh()
    {
        foreach (var (chip, sum) in chips.Zip(QuickSums)) chip.Caption()?.Text = QuickAmounts.Caption(sum);
        RebuildDepositMethodOptions();
        ApplyDepositMethodDropdown(refreshProviders: false);
    }

    public void RefreshDepositSummary()
    {
        var (words, typed) = (DepositWords.Of(SelectedDepositMethod), Amount);
        var bonus = BonusOn(typed);
        Panel.WriteAll(
            ("WalletDepositHeroAmount", FormatDepositMoney(typed, spaced: true)),
            ("WalletDepositHeroMethod", words.Method),
            ("WalletDepositHeroTime", words.Time),
            ("WalletDepositSummaryAmount", FormatDepositMoney(typed, spaced: false)),
            ("WalletDepositSummaryNetDisplayCaption",
                bonus > 0 ? $"With {FormatDepositMoney(bonus, spaced: false)} bonus" : "Wallet credit"),
            ("WalletDepositSummaryNetDisplay", FormatDepositMoney(typed + bonus, spaced: false)),
            ("WalletDepositSummaryFeeDisplay", FormatDepositMoney(0, spaced: false)),
            ("WalletDepositFeeRowValue", FormatDepositMoney(0, spaced: true)));
        review.Caption()?.Text = words.Action;
    }

    public void ClearAmount() => amount?.Text = "";

    public void SetDepositControls(bool enabled)
    {
        foreach (var control in (Control?[])[review, amount, back, refresh]) control?.Interactable = enabled;
        AllowChoice(enabled);
    }

    internal void AllowChoice(bool isFree) => methods?.Interactable =
        isFree && LudoMivelSession.HasAuthToken && CurrentKey is not ("" or Loading or Unavailable);

    /// <summary>Whoever waits for a price, or for the provider alone, may leave.</summary>
    internal void AllowBack() => back?.Interactable = true;

    void ChooseQuickAmount(int place)
    {
        if (amount is { Interactable: true }) amount.Text = QuickSums[place].Short();
    }

    void OnDepositMethodChanged() => ApplyDepositMethodDropdown(refreshProviders: CurrentKey != Stablecoin);

    void OnDepositOperatorChanged()
    {
        RefreshDepositSummary();
        screen.RequestDepositPageRebuild();
    }

    void OnDepositMethodConfigChanged()
    {
        if (screen.IsActiveAndEnabled) Refresh();
    }

    void RebuildDepositMethodOptions()
    {
        if (methods is null) return;
        depositMethodKeys.Clear();
        depositMethodKeys.AddRange(Backend is { IsDepositMethodConfigReady: false }
            ? [Loading]
            : Offered.Where(IsOffered).DefaultIfEmpty(Unavailable));

        methods.ClearOptions();
        methods.AddOptions(depositMethodKeys.Select(key => key switch
        {
            Loading => "Loading payment methods...",
            Unavailable => "Deposits unavailable",
            _ => DepositWords.Of(key).Option,
        }));
        methods.SetSilently(depositMethodKeys.IndexOf(SelectedDepositMethod));
    }

    bool IsOffered(string method) => Backend?.IsDepositMethodEnabled(method)
        ?? (method == Card || (method != Stablecoin && LudoMivelAAADepositPanelBackendBinder.IsGambiaCountry));

    void ApplyDepositMethodDropdown(bool refreshProviders)
    {
        var method = SelectedDepositMethod = CurrentKey switch { Loading => Unavailable, "" => Mobile, var key => key };
        screen.Functional?.SelectDepositMethod(method == Unavailable ? Mobile : method);
        Panel.MaybeBelow("WalletDepositMobileFields")?.Active = false;
        Panel.MaybeBelow("WalletDepositBankFields")?.Active = false;
        Panel.MaybeBelow("WalletDepositCardFields")?.Active = method == Card;
        PrepareDepositMethodInputs();
        if (refreshProviders) Backend?.RefreshProviders(forceRefresh: false);

        RefreshDepositSummary();
        screen.RefreshAuthAndControls();
        methods?.Get<LudoMivelAAAWalletDropdownRuntimeFix>()?.RefreshVisuals();
        screen.RequestDepositPageRebuild();
    }

    void PrepareDepositMethodInputs()
    {
        foreach (var input in UnusedInputs.Select(Panel.Maybe<InputField>).OfType<InputField>())
        {
            input.SetSilently("");
            (input.ReadOnly, input.Interactable) = (true, false);
        }
        Panel.MaybeBelow("WalletDepositCardNumberInputField")?.Active = false;
        var (title, subtitle, ways) = DepositWords.Of(Card).Panel;
        Panel.WriteAll(("WalletDepositHostedCardTitle", title), ("WalletDepositHostedCardSub", subtitle),
            ("WalletDepositHostedCardMethods", ways));
    }
}
