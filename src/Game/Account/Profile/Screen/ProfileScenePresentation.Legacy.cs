using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The looks before the prototype's; shown in "Legacy.Profile.Polished" and "Legacy.Profile.Anchored".
public sealed partial class ProfileScenePresentation
{
    /// <summary>Without it, and without the prototype, the main screen is restyled by anchors.</summary>
    [MayBeEmpty] public PolishedProfileOverview? polishedOverview;
    [MayBeEmpty] public PolishedProfileEdit? polishedEdit;
    [MayBeEmpty] public TextGraphic? Status;

    AnchoredProfile? anchored;

    ScreenKind OlderScreen => polishedOverview is null && polishedEdit is null ? ScreenKind.None : ScreenKind.Polished;

    public bool Owns(Node node, Styling styling) =>
        prototypeMatch || polishedOverview is not null || node.IsBelow(polishedEdit?.Page);

    void ApplyOlderLook()
    {
        polishedEdit?.Apply();
        if (polishedOverview is not null) polishedOverview.Apply();
        else if (!(anchored ??= new(Node)).Apply()) return;
        if (Get<LudoMivelAAAProfilePanelBackendBinder>() is { } binder)
            Status?.Text = binder.IsProfileLoading ? "Updating profile…" : binder.ProfileLoadMessage;
    }
}
