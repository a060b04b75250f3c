using System.Globalization;
using static LudoMivel.Game.LudoMivelAAAEntryFeeAmountResolver;
using static LudoMivel.Game.LudoMivelCurrencyFormatter;

namespace LudoMivel.Game;

/// <summary>The entry page of Duel or Arena: it shows what its panel says and passes every tap on to it.</summary>
[Single]
public sealed class EntryReferenceView : Component
{
    public const string Nothing = "—";

    static readonly (Color Top, Color Bottom, Color Label)
        Chosen = (Color.Hex("#FFE49A"), Color.Hex("#DAB253"), Color.Hex("#09090D")),
        Idle = (Color.Hex("#17314E"), Color.Hex("#081527"), Color.White);

    int selectedFee = -1;
    (string? Reply, decimal? Sum) wallet;

    public bool Arena { get; set; }
    public IEntryReferenceSource? Source { get; set; }

    /// <summary>The panel's rules button, which the page's own rules buttons press.</summary>
    [MayBeEmpty] public Button? RulesSource { get; set; }
    [MayBeEmpty] public Button? PrototypeRules { get; set; }
    [MayBeEmpty] public Button? PrototypeInfo { get; set; }
    public Button? Back { get; set; }
    public Button? Play { get; set; }
    public List<Button> Fees { get; set; } = [];
    public List<Label> FeeLabels { get; set; } = [];
    public Label? Entry { get; set; }
    public Label? First { get; set; }
    [MayBeEmpty] public Label? Second { get; set; }

    /// <summary>The first prize once more, where it is seen without scrolling.</summary>
    [MayBeEmpty] public Label? Win { get; set; }
    public Label? Platform { get; set; }
    public Label? Balance { get; set; }
    public Label? Status { get; set; }
    public Label? PlayLabel { get; set; }
    public Label? Duration { get; set; }

    /// <summary>The panel's fees and its choice, as the last refresh found them.</summary>
    public IReadOnlyList<MatchTemplateEntry> Listed { get; private set; } = [];
    public MatchTemplateEntry Selected { get; private set; } = MatchTemplateEntry.None;

    public bool IsSelected(int fee) => fee == selectedFee;

    public void Refresh()
    {
        if (Source is not { } source) return;
        var selected = Selected = source.ReferenceSelected;
        (Listed, selectedFee) = (source.ReferenceFees, -1);
        for (var i = 0; i < Fees.Count; i++) ShowFee(source, i);
        var counts = Resolve(selected) > 0;
        Entry?.Text = counts ? source.ReferenceEntry : Nothing;
        First?.Text = counts ? source.ReferenceFirst : Nothing;
        var isPrizeKnown = counts && source.ReferenceFirst.AsSpan().ContainsAnyInRange('0', '9');
        Win?.Text = isPrizeKnown ? $"Win {source.ReferenceFirst}" : Nothing;
        Second?.Text = counts && Arena ? source.ReferenceSecond : Nothing;
        Platform?.Text =
            counts ? selected.PlatformFeePercent.ToString("0.##", CultureInfo.InvariantCulture) + "%" : Nothing;
        var length = counts && selected.MatchTimeSeconds > 0
            ? LudoMivelAAAGameModeEntryConfigLoader.FormatMatchDuration(selected.MatchTimeSeconds)
            : $"{(Arena ? MatchClocks.ArenaMinutes : MatchClocks.DuelMinutes)} mins";
        Duration?.Text = $"{(Arena ? 4 : 2)} players   ·   {length}   ·   3 skips";
        Play?.Interactable = source.ReferenceCanPlay;
        Back?.Interactable = !source.ReferenceBusy;
        PlayLabel?.Text = source.ReferenceCanPlay
            ? Arena ? "FIND PLAYERS" : "FIND OPPONENT"
            : source.ReferenceAction.Split('\n')[0].Or("Loading entry fees…");
        Status?.Text = source.ReferenceStatus;
        Balance?.Text = ReadBalance();
    }

    /// <summary>Play money and winnings together; nothing unless the reply tells both.</summary>
    public static decimal? BalanceIn(string reply) => WalletReply.Read(reply)?.Sum;

    static string? WalletJson =>
        LudoMivelSession.HasAuthToken ? LudoMivelAAAHomeController.Instance?.LiveData?.ReferenceWalletJson : null;

    protected override void OnWake()
    {
        PrototypeRules?.Clicked.Add(OpenRules);
        PrototypeInfo?.Clicked.Add(OpenRules);
        Back?.Clicked.Add(() => Source?.ReferenceBack());
        Play?.Clicked.Add(() => Source?.ReferencePlay());
        foreach (var (index, fee) in Fees.Index())
            fee.Clicked.Add(() => Source?.ReferenceSelect(index));
    }

    protected override void OnEnable()
    {
        Source?.ReferenceChanged += Refresh;
        Refresh();
    }

    protected override void OnDisable() => Source?.ReferenceChanged -= Refresh;

    // The panel speaks only of changes, and the page may have opened before the first reply.
    protected override void OnUpdate()
    {
        if (!ReferenceEquals(WalletJson, wallet.Reply)) Balance?.Text = ReadBalance();
    }

    void OpenRules() => RulesSource.OrNull()?.Clicked.Raise();

    void ShowFee(IEntryReferenceSource source, int index)
    {
        var (exists, label) = (index < Listed.Count, FeeLabels.ElementAtOrDefault(index));
        if (exists && IsSame(Listed[index], Selected)) selectedFee = index;
        Fees[index].Interactable = exists && !source.ReferenceFixed;
        Fees[index].Node.GetOrAdd<FadeGroup>().Alpha = source.ReferenceFixed && !IsSelected(index) ? 0.45f : 1;
        label?.Text = exists ? FormatLocalCash(Resolve(Listed[index])) : Nothing;
        // A page without these surfaces is coloured by its layout.
        if (Fees[index].Node.GetBelow<HomeReferenceSurface>(inactive: true) is not { } surface) return;
        (surface.Top, surface.Bottom, var ink) = IsSelected(index) ? Chosen : Idle;
        label?.Color = ink;
    }

    string ReadBalance()
    {
        var reply = WalletJson;
        if (!ReferenceEquals(reply, wallet.Reply)) wallet = (reply, BalanceIn(reply ?? ""));
        // Abroad the wallet is in dollars and the fees are in the player's own money, which may not be known yet.
        return wallet.Sum is { } sum ? FormatCash(sum) : Nothing;
    }

    static bool IsSame(MatchTemplateEntry one, MatchTemplateEntry other) => one.EntryFeeId == other.EntryFeeId
        && one.TemplateId == other.TemplateId && SameAmount(Resolve(one), Resolve(other));
}
