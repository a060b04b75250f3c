/*
 * Queues champions and shows them one at a time, each until the player dismisses it. Enqueue
 * ensures the component exists and adds to the waiting list, TryShowNext makes the first entry
 * active and fills the view, and HandleOk stores it as seen and moves on. OnUpdate looks at
 * intervals whether a waiting card may now show or the active one must go back. The downloaded
 * avatar texture is owned here and destroyed when the photo changes or the component goes.
 */
namespace LudoMivel.Game;

/// <summary>
/// Announces champions, one card at a time, until the player has dismissed each of them once. A card that may not show
/// waits, also one that was up already.
/// </summary>
public sealed class LudoMivelPublicWinnerAnnouncementPopup : Component
{
    public const string HostName = "LudoMivelPublicWinnerAnnouncementPopup";

    /// <summary>Builds the MivelCup's card under the pop-up, which then uses it for every announcement.</summary>
    public static readonly PerRun<Func<Node, WinnerView>?> AuthoredView = new(() => null);

    /// <summary>
    /// Holds at most one card per contest, in the order in which they will show.
    /// </summary>
    readonly List<Announcement> waiting = [];
    WinnerView view = null!;
    FadeGroup group = null!;
    Announcement? active;
    Routine? intro;
    /// <summary>
    /// Also tells a current answer from a late one, see Downloaded.
    /// </summary>
    HttpCall? download;
    Texture? ownedAvatarTexture;
    bool isAuthored;
    double lookAt;

    public static LudoMivelPublicWinnerAnnouncementPopup EnsureExists() =>
        Resident.Ensure<LudoMivelPublicWinnerAnnouncementPopup>(HostName);

    public static void Enqueue(string? modeKey, int eventId, string? eventTitle, string? championLabel,
        string? playerName, string? score, string? reward, string? avatar, string? countryCode, string? countryName)
    {
        // Checked before EnsureExists, so a useless call does not create the pop-up.
        if (eventId <= 0 || playerName.IsBlank()) return;
        EnsureExists().EnqueueInternal(new(modeKey.Or(""), eventId, eventTitle.Or(""), championLabel.Or(""),
            playerName.Or(""), score.Or(""), reward.Or(""), avatar.Or(""), countryCode.Or(""), countryName.Or("")));
    }

    public void HandleOk()
    {
        if (active is null) return;
        App.Settings.SetInt(active.SeenKey, 1);
        App.Settings.Save();
        // Must be cleared before TryShowNext, which does nothing while a card is active.
        active = null;
        ShowPhoto(null);
        SetVisible(false);
        TryShowNext();
    }

    public void HandleLeaderboard()
    {
        if (active is null) return;
        // A cup leaderboard that does not open leaves the card up and not yet seen, so the player
        // can try again. In the other cases the card counts as dismissed.
        if (!active.IsMivelCup)
            LudoMivelWebContestCenterLauncher.OpenSettledLeaderboard(active.ModeKey, active.EventId);
        else if (!MivelCupReferenceView.OpenFinalLeaderboard(active.EventId))
        {
            view.Fine?.Text = "Return Home and finish any pending match to open these results.";
            return;
        }
        HandleOk();
    }

    protected override void OnWake()
    {
        // The search finds this component too, so more than one means that another exists. The
        // newcomer leaves before it builds a card or registers for Back.
        if (Find.All<LudoMivelPublicWinnerAnnouncementPopup>(inactive: true).Count > 1)
        {
            Node.Destroy();
            return;
        }
        group = Node.Layered(CanvasOrders.Winner).GetOrAdd<FadeGroup>();
        isAuthored = AuthoredView.Value is not null;
        if (isAuthored && Get<CanvasScaler>() is { } scaler) (scaler.Reference, scaler.Match) = (new(1080, 2210), 0);
        view = (AuthoredView.Value ?? WinnerCard.Build)(Node);
        (view.Player.Verbatim, view.Initial.Verbatim) = (true, true);
        view.Home.Calling(HandleOk);
        view.Close?.Calling(HandleOk);
        view.Leaderboard?.Calling(HandleLeaderboard);
        App.Back.Add(this, BackRanks.Winner, Back);
        SetVisible(false);
        Log.Info("[PublicWinnerAnnouncement] Ready.");
    }

    protected override void OnDestroy()
    {
        download?.Abort();
        ownedAvatarTexture?.Destroy();
    }

    protected override void OnUpdate()
    {
        if ((active is null && waiting.Count == 0) || App.Clock.RealTime < lookAt) return;
        lookAt = App.Clock.RealTime + Interruption.LookEvery;
        if (active is null) TryShowNext();
        else PutBackUnlessAllowed();
    }

    bool Back()
    {
        // A card that may no longer show is put back first. Back is then not used up by it, and
        // the card is not stored as seen.
        PutBackUnlessAllowed();
        if (active is null) return false;
        HandleOk();
        return true;
    }

    /// <summary>A newer champion takes the place of one that still waits.</summary>
    void EnqueueInternal(Announcement card)
    {
        // While event 7 of a contest waits, 7 and 6 are dropped and 8 replaces it.
        if (App.Settings.GetInt(card.SeenKey) == 1 || active?.SeenKey == card.SeenKey
            || waiting.Exists(other => other.IsOfSameContest(card) && other.EventId >= card.EventId)) return;
        waiting.RemoveAll(card.IsOfSameContest);
        waiting.Add(card);
        TryShowNext();
    }

    /// <summary>A match, or a page that opened meanwhile, is not to be covered.</summary>
    void PutBackUnlessAllowed()
    {
        if (active is not { } card || Interruption.Champion.MayShow(Node)) return;
        active = null;
        ShowPhoto(null);
        SetVisible(false);
        // It returns to the front of the queue, unless a newer champion of the same contest
        // arrived while it was up; then the older card is dropped.
        if (!waiting.Exists(card.IsOfSameContest)) waiting.Insert(0, card);
    }

    void TryShowNext()
    {
        if (active is not null || waiting.Count == 0 || !Interruption.Champion.MayShow()) return;
        active = waiting[0];
        waiting.RemoveAt(0);
        view.Eyebrow.Text = active.EventTitle.Or("LUDOMIVEL OFFICIAL RESULT").ToUpperInvariant();
        view.Title.Text = active.ChampionLabel.Or("CHAMPION").ToUpperInvariant();
        (view.Player.Text, view.Initial.Text) = (active.PlayerName, active.MakeInitial());
        (view.Score.Text, view.Prize.Text) = (active.Score.Or("0"), active.Reward.Or("Prize awarded"));
        // Must come before the download starts, because ShowPhoto aborts and forgets the current
        // one.
        ShowPhoto(LudoMivelAvatarRuntime.Shipped(active.Avatar));
        view.Bind?.Invoke(active);
        // Slashes that still carry their JSON escape, as in "https:\/\/", are restored before
        // parsing.
        if (WebAddress.Parse(active.Avatar.Replace("\\/", "/")) is { } address)
            download = AvatarDownload.Start(address.AbsoluteUri, Downloaded);
        Stage.InputIfMissing();
        SetVisible(true);
    }

    void Downloaded(HttpCall call)
    {
        // ShowPhoto clears or replaces the download with each card, so an answer meant for an
        // earlier card no longer matches and is ignored.
        if (IsDestroyed || call != download || AvatarDownload.Read(call) is not { } photo) return;
        // The texture is stored after this call, which destroys the one stored before; the other
        // way round the new photo would be destroyed at once.
        ShowPhoto(new Sprite(photo));
        ownedAvatarTexture = photo;
    }

    /// <summary>The initial stands in for a missing one. A picture still on its way is given up.</summary>
    void ShowPhoto(Sprite? photo)
    {
        if (download is { Done: false }) download.Abort();
        LudoMivelAvatarRuntime.Apply(view.Photo, view.Initial, photo);
        ownedAvatarTexture?.Destroy();
        (download, ownedAvatarTexture) = (null, null);
    }

    void SetVisible(bool visible)
    {
        // An intro stopped halfway leaves its alpha and scale behind, so both are set anew below.
        intro?.Stop();
        view.SetPresented?.Invoke(visible);
        group.SetShown(visible);
        view.Card.Box.Scale = Vector2.One;
        foreach (var part in Node.Children) part.Active = visible;
        // Only an authored card heeds the reduced-motion setting; the built-in one plays its intro
        // regardless.
        if (visible && !(isAuthored && App.Settings.GetInt("LudoMivel.ReducedMotion") == 1))
            intro = Run(isAuthored ? PlayIntro(0.4f, 0.97f) : PlayIntro(0.24f, 0.94f));
    }

    /// <summary>
    /// Alpha drives the scale as well: from 0.94, an alpha of 0.5 gives 0.97. The loop ends without
    /// drawing the final step, so the last line sets the exact end values.
    /// </summary>
    IEnumerator PlayIntro(float seconds, float startScale)
    {
        for (var elapsed = 0f; elapsed < seconds; elapsed += App.Clock.UnscaledStep)
        {
            group.Alpha = Ease.Out(elapsed / seconds);
            view.Card.Box.Scale = new(float.Lerp(startScale, 1, group.Alpha));
            yield return null;
        }
        (group.Alpha, view.Card.Box.Scale) = (1, Vector2.One);
    }
}
