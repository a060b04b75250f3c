namespace LudoMivel.Game;

// What the entry page that lies over this panel reads and presses.
public sealed partial class LudoMivelAAAElitePanelController : IEntryReferenceSource
{
    public event Action? ReferenceChanged;

    public IReadOnlyList<MatchTemplateEntry> ReferenceFees => choice.Tiers;
    public MatchTemplateEntry ReferenceSelected => choice.Selected;
    public bool ReferenceIsArena => !choice.IsDuel;
    public bool ReferenceBusy => IsSearching;
    public bool ReferenceFixed => IsLocked;
    public bool ReferenceCanPlay => View.ButtonOf("FixedActionButton") is { Interactable: true };
    public string ReferenceStatus => View.TextOf("StatusText") ?? "";
    public string ReferenceAction => View.TextOf("FixedActionText") ?? "";
    public string ReferenceFirst => View.TextOf("PrizeValueTwo") ?? "—";
    public string ReferenceSecond => View.TextOf("PrizeValueThree") ?? "—";
    public string ReferenceEntry => choice.Amount > 0 ? LudoMivelCurrencyFormatter.FormatLocalCash(choice.Amount) : "—";

    public void ReferenceBack()
    {
        if (!IsSearching) View.ButtonOf("PanelBackButton")?.Clicked.Raise();
    }

    public void ReferencePlay()
    {
        if (ReferenceCanPlay) View.ButtonOf("FixedActionButton")?.Clicked.Raise();
    }

    public void ReferenceSelect(int index)
    {
        if (index >= 0 && index < choice.Tiers.Count) SelectEntry(choice.Tiers[index]);
    }
}
