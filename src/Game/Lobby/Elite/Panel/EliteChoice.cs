using static LudoMivel.Game.LudoMivelAAAEntryFeeAmountResolver;

namespace LudoMivel.Game;

/// <summary>The tiers on offer, and the one that the player has chosen in each sub-mode.</summary>
sealed class EliteChoice
{
    static readonly Func<MatchTemplateEntry, MatchTemplateEntry, bool>[] Likenesses =
    [
        (tier, wanted) => wanted.EntryFeeId > 0 && tier.EntryFeeId == wanted.EntryFeeId,
        (tier, wanted) => wanted.TemplateId > 0 && tier.TemplateId == wanted.TemplateId,
        (tier, wanted) => SameAmount(Resolve(tier), Resolve(wanted)),
        (_, _) => true,
    ];

    readonly List<MatchTemplateEntry>[] tiers = [[], []];

    // What was asked for outlives an empty list, so that "play again" and a failed load keep the player's tier.
    readonly MatchTemplateEntry[] wanted = [MatchTemplateEntry.None, MatchTemplateEntry.None];

    public EliteMode Mode { get; set; }

    public bool IsDuel => Mode == EliteMode.Duel;

    public List<MatchTemplateEntry> Tiers => tiers[(int)Mode];

    /// <summary>The wanted tier by its ids or its amount, else the first; empty while there are none.</summary>
    public MatchTemplateEntry Selected
    {
        get
        {
            foreach (var fits in Likenesses)
                foreach (var tier in Tiers)
                    if (fits(tier, Wanted)) return tier;
            return MatchTemplateEntry.None;
        }
    }

    public MatchTemplateEntry Wanted { get => wanted[(int)Mode]; set => wanted[(int)Mode] = value; }

    public decimal Amount => Resolve(Selected);

    public void Offer(IEnumerable<MatchTemplateEntry> duel, IEnumerable<MatchTemplateEntry> arena) =>
        (tiers[0], tiers[1]) = ([.. duel.Where(IsPaid)], [.. arena.Where(IsPaid)]);

    public void Restore(LudoMivelEliteSceneState state)
    {
        Mode = state.Mode == 1 ? EliteMode.Arena : EliteMode.Duel;
        if (state.EntryFeeId > 0 || state.TemplateId > 0 || state.EntryFee > 0)
            Wanted = new()
            {
                TemplateId = state.TemplateId,
                EntryFeeId = state.EntryFeeId,
                EntryFee = state.EntryFee,
                IsElite = true,
            };
    }

    public LudoMivelEliteSceneState Capture()
    {
        var tier = Tiers.Count > 0 ? Selected : Wanted;
        return new()
        {
            Mode = (int)Mode,
            EntryFeeId = tier.EntryFeeId,
            TemplateId = tier.TemplateId,
            EntryFee = tier.EntryFee,
        };
    }

    static bool IsPaid(MatchTemplateEntry tier) => Resolve(tier) > 0;
}
