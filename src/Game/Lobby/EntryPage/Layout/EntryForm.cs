using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>The hero, the fees in two columns, the details of the chosen one, and the way to the rules.</summary>
public sealed class EntryForm : GameModeForm
{
    static readonly (Color Top, Color Bottom, Color Rim)
        Chosen = (Color.Hex("#35424A"), Color.Hex("#17283A"), Gold),
        Idle = (Color.Hex("#162D46"), Color.Hex("#0B1B30"), Color.Hex("#48627D"));

    MatchTemplateEntry? described;

    public required EntryReferenceView View { get; init; }
    public required Label Format { get; init; }
    public required Label Players { get; init; }
    public required Engine.Box DetailsSection { get; init; }
    public required Engine.Box[] DetailRows { get; init; }

    /// <summary>One for each of the view's fee buttons.</summary>
    public required FeeCard[] Cards { get; init; }

    public bool IsSelectionCheck(Label text)
    {
        foreach (var card in Cards)
            if (card.CheckLabel == text) return true;
        return false;
    }

    public override void WriteNote(Label note)
    {
        if (!note.Text.IsBlank()) return;
        note.Text = View.Entry?.Text is { } entry && !entry.IsBlank() && entry != EntryReferenceView.Nothing
            ? $"Selected entry: {entry}"
            : LudoMivelSession.HasAuthToken ? "" : "Fees and prizes load after sign-in";
    }

    public override float Place(float unit)
    {
        Describe(View.Selected);
        At(Hero, 20, 10, 390, 254, unit);
        At(EntrySection, 22, 286, 386, 17, unit);
        var fees = View.Listed.Count;
        var shown = fees > 0 ? Math.Min(fees, Cards.Length) : Cards.Length;
        for (var i = 0; i < Cards.Length; i++)
        {
            View.Fees[i].Node.Active = i < shown;
            At(View.Fees[i].Box, i % 2 == 0 ? 20 : 220, 314 + 90 * (i / 2), 190, 80, unit);
            Show(Cards[i], View.IsSelected(i));
        }
        var details = 326 + 90 * ((shown + 1) / 2);
        At(DetailsSection, 22, details, 386, 17, unit);
        At(Details, 20, details + 28, 390, 44 * DetailRows.Length + 14, unit);
        for (var row = 0; row < DetailRows.Length; row++) At(DetailRows[row], 17, 7 + 44 * row, 356, 44, unit);
        var extra = details + 52 + 44 * DetailRows.Length;
        At(Extra, 22, extra, 386, 34, unit);
        At(Rules, 20, extra + 49, 390, 70, unit);
        return extra + 119;
    }

    void Describe(MatchTemplateEntry selected)
    {
        if (selected == described) return;
        described = selected;
        Format.Text = LudoMivelAAAGameModeEntryConfigLoader.FormatMatchDuration(selected.MatchTimeSeconds >= 1
            ? selected.MatchTimeSeconds
            : View.Arena ? MatchClocks.Arena : MatchClocks.Duel);
        Players.Text = $"{(selected.MaxPlayers >= 1 ? selected.MaxPlayers : View.Arena ? 4 : 2)} players";
    }

    static void Show(FeeCard card, bool isSelected)
    {
        (card.Face.PrototypeTop, card.Face.PrototypeBottom, card.Face.PrototypeRim) = isSelected ? Chosen : Idle;
        card.Check.Gold = card.CheckLabel.Enabled = isSelected;
    }

    public sealed record FeeCard(ProfileCardSurface Face, ProfileCardSurface Check, Label CheckLabel);
}
