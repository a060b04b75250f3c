using static LudoMivel.Game.LudoMivelAAAEntryFeeAmountResolver;

namespace LudoMivel.Game;

/// <summary>The entry fees of Duel and Arena, and the player's choice in each.</summary>
public sealed class ClassicEntries
{
    public const int MaximumVisibleEntryTiers = 6;

    readonly SubMode duel = new(usualFee: 250), arena = new(usualFee: 100);

    public ClassicMode Mode { get; private set; }
    public bool IsDuel => Mode == ClassicMode.Duel;
    public string ModeName => IsDuel ? "Duel" : "Arena";
    public string ModeKey => IsDuel ? "duel" : "arena";
    public IReadOnlyList<MatchTemplateEntry> Current => Of(Mode).Templates;
    public bool IsEmpty => duel.Templates.Count + arena.Templates.Count == 0;

    /// <summary>The choice in the current sub-mode, while it is on offer.</summary>
    public MatchTemplateEntry? Selected => Of(Mode).Listed(Of(Mode).Choice);

    /// <summary>The Arena's prize shares for an entry that names none.</summary>
    public (float First, float Second) ArenaShares { get; private set; }

    public bool Offers(ClassicMode mode, MatchTemplateEntry template) => Of(mode).Listed(template) is not null;

    /// <summary>Takes new lists, in which each choice is looked for again; none empties them.</summary>
    public void Apply(LudoMivelAAAGameModeEntryConfig? config)
    {
        duel.Offer(config?.DuelTemplates ?? []);
        arena.Offer(config?.ArenaTemplates ?? []);
        if (config is not null) ArenaShares = (config.ArenaFirstPercent, config.ArenaSecondPercent);
        Switch(Mode);
    }

    public void Switch(ClassicMode mode)
    {
        Mode = mode;
        Of(mode).KeepOrChooseUsual();
    }

    public bool TryChoose(MatchTemplateEntry? template)
    {
        if (Of(Mode).Listed(template) is not { } listed) return false;
        Of(Mode).Choice = listed;
        return true;
    }

    public LudoMivelClassicSceneState Capture()
    {
        var choice = Of(Mode).Choice ?? MatchTemplateEntry.None;
        return new()
        {
            Mode = (int)Mode,
            EntryFeeId = choice.EntryFeeId,
            TemplateId = choice.TemplateId,
            EntryFee = choice.EntryFee,
        };
    }

    /// <summary>An entry that is not listed yet is kept as a wish for the next list.</summary>
    public void Restore(HeadToHeadSceneState state)
    {
        Mode = state.Mode == (int)ClassicMode.Arena ? ClassicMode.Arena : ClassicMode.Duel;
        var wish = new MatchTemplateEntry
        {
            TemplateId = state.TemplateId,
            EntryFeeId = state.EntryFeeId,
            EntryFee = state.EntryFee,
        };
        var subMode = Of(Mode);
        if (subMode.Closest(wish) is { } found) subMode.Choice = found;
        else if (state.EntryFee >= 1 || (state.EntryFeeId > 0 && Current.Count == 0)) subMode.Choice = wish;
        else subMode.KeepOrChooseUsual();
    }

    SubMode Of(ClassicMode mode) => mode == ClassicMode.Duel ? duel : arena;

    sealed class SubMode(int usualFee)
    {
        public List<MatchTemplateEntry> Templates { get; private set; } = [];
        public MatchTemplateEntry? Choice { get; set; }

        // An entry without a card is left out, so that nobody pays a fee that is not on show.
        public void Offer(IEnumerable<MatchTemplateEntry> templates)
        {
            Templates = [.. templates.Where(template => Resolve(template) > 0).Take(MaximumVisibleEntryTiers)];
            if (Templates.Count > 0) Choice = Choice is { } earlier ? Closest(earlier) : null;
        }

        /// <summary>An empty list changes no choice: it may be one that could not be loaded.</summary>
        public void KeepOrChooseUsual()
        {
            if (Templates.Count > 0)
                Choice = Listed(Choice) ?? First(template => template.EntryFee == usualFee) ?? First(_ => true);
        }

        public MatchTemplateEntry? Listed(MatchTemplateEntry? wanted) => wanted is not { } it ? null
            : First(template => template.EntryFeeId == it.EntryFeeId && template.TemplateId == it.TemplateId
                && SameAmount(Resolve(template), Resolve(it)));

        public MatchTemplateEntry? Closest(MatchTemplateEntry wanted) =>
            First(template => wanted.EntryFeeId > 0 && template.EntryFeeId == wanted.EntryFeeId)
            ?? First(template => wanted.TemplateId > 0 && template.TemplateId == wanted.TemplateId)
            ?? First(template => SameAmount(Resolve(template), Resolve(wanted)));

        MatchTemplateEntry? First(Predicate<MatchTemplateEntry> fits) => Templates.Find(fits);
    }
}
