using static LudoMivel.Game.LudoMivelAAAResultPanelUiFactory;

namespace LudoMivel.Game;

/// <summary>
/// The one result panel: shows how it ended and takes the player on from there. It is alive, but covered by <see
/// cref="ResultReferenceView"/>.
/// </summary>
public sealed partial class LudoMivelAAAResultPanelController : Component
{
    UiRefs? uiRefs;

    /// <summary>It came while the player was writing to support, and comes up on the way back.</summary>
    bool isUnseen;

    /// <summary>What is shown now.</summary>
    public LudoMivelAAAResultPanelModel? ReferenceModel { get; private set; }

    /// <summary>Whether the last <see cref="Show"/> brought its result to the screen.</summary>
    public bool LastShowSucceeded { get; private set; }

    public bool IsVisible => Node.IsActive;

    public void Initialize(UiRefs refs) => uiRefs = refs;

    public void Show(LudoMivelAAAResultPanelModel model, Action? onHome, Action? onPrimary, Action? onShare)
    {
        LastShowSucceeded = false;
        LudoMivelAAAResultSceneScreenCover.Hide();
        (ReferenceModel, this.onHome, this.onPrimary, this.onShare) = (model, onHome, onPrimary, onShare);
        if (uiRefs is null)
        {
            Log.Error("[ResultPanel] Controller has no UI refs. Result cover kept hidden.");
            return;
        }
        try
        {
            ApplyModel(uiRefs, model);
        }
        catch (Exception error)
        {
            Log.Error("[ResultPanel] ApplyModel failed; cover released instead of showing black screen.", error);
            return;
        }
        uiRefs.ShareButton?.Node.Active = onShare is not null || model.IsTournament;
        WireButtons();
        SetNavigationButtonsInteractable(true);
        isUnseen = NativeSupportRoute.IsVisitFrom(Node);
        if (isUnseen)
        {
            LastShowSucceeded = true;
            return;
        }
        BringToFront();
        if (!IsVisible)
        {
            Log.Error("[ResultPanel] Result panel failed to activate; cover kept hidden.");
            return;
        }
        Celebrate(uiRefs, model);
        LudoMivelAAAResultSceneScreenCover.Show();
        StartAutoHomeCountdownIfEligible(model);
        LastShowSucceeded = true;
    }

    public void Hide()
    {
        StopAutoHomeCountdown();
        LastShowSucceeded = false;
        LudoMivelAAAResultSceneScreenCover.Hide();
        Node.Active = false;
        ReferenceModel = null;
        onHome = onPrimary = onShare = null;
    }

    /// <summary>Writes the player's place, which may be known only after the result came up.</summary>
    public bool TryUpdateTournamentRank(int rank)
    {
        if (uiRefs is null || ReferenceModel is not { IsTournament: true } model || !IsVisible) return false;
        model.Rank = LudoMivelTournamentRankContract.FormatRank(rank);
        if (rank > 0) model.RunNote = model.RunNote.Replace("Rank pending.", $"Rank {model.Rank}.");
        if (rank > 0 && ShouldReplaceRankingTag(model.RankingTag)) model.RankingTag = model.Rank;
        ApplyTournamentRank(uiRefs, model.Rank, model.RankingTag);
        uiRefs.RunNoteText?.Text = model.RunNote;
        return true;
    }

    /// <summary>Words that say more than a place stay.</summary>
    public static bool ShouldReplaceRankingTag(string? tag) =>
        tag.Word() is "" or "--" or "pending" or "live" or ['#', ..];

    /// <summary>
    /// It waits unseen for its first result; elsewhere than in its own scene it only stays while one is on show.
    /// </summary>
    protected override void OnWake()
    {
        var isOwnScene = Node.Scene!.Name == LudoMivelAAAResultSceneRuntime.SceneName;
        if (isOwnScene || !PendingMatchResultState.IsShowing) Node.Active = false;
    }

    protected override void OnEnable()
    {
        App.Back.Add(this, BackRanks.Result, GoBack);
        if (LastShowSucceeded) ComeBack();
    }

    protected override void OnDisable()
    {
        App.Back.Remove(this);
        StopAutoHomeCountdown();
        LudoMivelAAAResultSceneScreenCover.Hide();
        // What lies beneath has buttons in the same places, for a late tap or the rest of a double tap.
        App.Input.SitOut(0.5);
    }

    /// <summary>From a visit to support.</summary>
    void ComeBack()
    {
        if (uiRefs is null || ReferenceModel is not { } model) return;
        if (isUnseen) Celebrate(uiRefs, model);
        isUnseen = false;
        LudoMivelAAAResultSceneScreenCover.Show();
        StartAutoHomeCountdownIfEligible(model);
    }

    void Celebrate(UiRefs refs, LudoMivelAAAResultPanelModel model)
    {
        PlayDynamicResultFxAfterActivation(refs, model);
        Node.GetOrAdd<LudoMivelAAAResultActionColorAuthority>()
            .Configure(refs.HomeButtonRoot, refs.PrimaryButton, GetDynamicResultOutcomeAccent(model));
    }

    /// <summary>Whatever hid the panel or an object around it is undone, and nothing lies over it.</summary>
    void BringToFront()
    {
        for (var node = Node; node is not null; node = node.Parent)
        {
            if (node.Get<FadeGroup>() is { } group)
                group.SetShown(true);
            if (node.Get<Canvas>() is { } layer) layer.Enabled = true;
            if (node.Get<HitTester>() is { } tester) tester.Enabled = true;
            node.Active = true;
            if (node.Parent is not null) node.MoveLast();
        }
        Box.Stretch();
        Box.Scale = System.Numerics.Vector2.One;
        var canvas = Node.GetOrAdd<Canvas>();
        (canvas.HasOwnOrder, canvas.Order) = (true, LudoMivelAAAResultSceneScreenCover.ResultContentSortingOrder);
        Node.GetOrAdd<HitTester>();
        Node.GetOrAdd<FadeGroup>();
        PageToast.Hide();
    }
}
