using System.Diagnostics.CodeAnalysis;

namespace LudoMivel.Game;

/// <summary>Asks once, when home has loaded, whether a MivelCup has a champion to announce.</summary>
public sealed class MivelCupWinnerNotificationSource : Component
{
    const double Patience = 20;

    static bool IsReady => LudoMivelSession.HasAuthToken && LudoMivelSession.UserId > 0;

    public static void Loaded(Scene scene)
    {
        if (scene.Name == SceneNames.Home && Find.First<MivelCupWinnerNotificationSource>(inactive: true) is null)
            new Node("MivelCupWinnerResultDiscovery").Add<MivelCupWinnerNotificationSource>();
    }

    public static bool TryWinner([NotNullWhen(true)] MivelCupResponse? data,
        [NotNullWhen(true)] out MivelCupLeader? winner, out string prize)
    {
        (winner, prize) = (null, "");
        if (data is not { success: true, available: true, event_id: > 0 } || data.status.Word() != "settled")
            return false;
        winner = Array.Find(data.Leaders(), leader => leader.rank == 1 && !leader.name.IsBlank());
        if (winner is not null && ReplyRow.NumberIn(data.first_prize) is >= 0 and var first
            && data.Money("") != "") prize = data.Money(first);
        return winner is not null;
    }

    public static void EnqueueSettled(MivelCupResponse? data)
    {
        if (TryWinner(data, out var winner, out var prize) && data.is_news)
            LudoMivelPublicWinnerAnnouncementPopup.Enqueue("mivel_cup", data.event_id, data.title.Or("Mivel Cup"),
                "1ST PLACE", winner.name, winner.score, prize, winner.avatar_url.Or(winner.profile_photo_url ?? ""),
                winner.country_code, winner.country_name);
    }

    protected override void OnStart() => Run(Discover());

    IEnumerator Discover()
    {
        var deadline = App.Clock.UnscaledTime + Patience;
        while (!IsReady && App.Clock.UnscaledTime < deadline) yield return null;
        if (!IsReady) yield break;
        LudoMivelBackendClient.ResolveActive()?.Get(MivelCupReferenceView.BuildEventPath(CupTab.Results), result =>
        {
            if (!IsDestroyed && App.Scenes.Active?.Name == SceneNames.Home && result.Success)
                EnqueueSettled(Json.Read<MivelCupResponse>(result.Body));
        });
    }
}
