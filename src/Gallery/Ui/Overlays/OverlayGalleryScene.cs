/*
 * Fills a table of named scenes, each laying one banner, notice or loading overlay over a home
 * page. Banner and Notice only add a prefix to the name and wrap the call; all of them end in
 * Over, which builds a new page when the scene is asked for and leaves the show action with an
 * Opener on it.
 */
namespace LudoMivel.Gallery;

/// <summary>What may lie over home, each as a scene to look at: "Banner.Restored", "Notice.Removed".</summary>
public static class OverlayGalleryScene
{
    public static readonly SceneEntry[] Entries =
    [
        Banner("Disconnected", GameplayReconnectBannerUI.Disconnected),
        Banner("StillDisconnected", GameplayReconnectBannerUI.StillDisconnected),
        Banner("Restored", "Connection restored"),
        Banner("Reconnected", "Reconnected"),
        Banner("OpponentLeft", "Opponent left"),
        Banner("MatchEnded", "Match ended"),
        Banner("Waiting", "Waiting for opponent"),
        Banner("CheckingRun", "Contest could not start safely"),
        Banner("Saving", "Saving match"),
        Banner("Restoring", "Restoring"),
        Banner("CheckingMatch", "Checking match"),
        Banner("Offline", "Internet connection lost"),
        Banner("Reconnecting", ""),
        Banner("Connecting", "Connecting to match..."),
        Over("Banner.SoloRun", canvas =>
        {
            // The one entry that builds into the node handed to its action. The others ignore that
            // node and go through their own classes.
            var banner = ResumeBanner.Build(canvas);
            (banner.Root.Active, banner.Text.Text) = (true, "Restoring confirmed Global Combat progress...");
        }),
        Notice("Removed", HomeNotice.Own("Match update", LeftMatchHomeNotice.RemovedForSkips)),
        Notice("Left", HomeNotice.Default with { Detail = "Your entry fee stays in the match." }),
        Over("HomeLoad", _ => HomeLoadOverlay.Build().Ui.Show(0.55f, "Loading Home...", exactly: true)),
        Over("HomeLoad.Failed",
            _ => HomeLoadOverlay.Build()
                .ShowFailure("Load failed", "HomeScene is taking too long to load.", () => { })),
    ];

    /// <summary>
    /// Instance is read when the action runs, not while the table is filled, and where there is
    /// none nothing is shown.
    /// </summary>
    static SceneEntry Banner(string name, string message) =>
        Over($"Banner.{name}", _ => GameplayReconnectBannerUI.Instance?.Show(message));

    static SceneEntry Notice(string name, HomeNotice notice) =>
        Over($"Notice.{name}", _ => LeftMatchCard.ShowPopup(notice));

    internal static SceneEntry Over(string name, Action<Node> show) =>
        new(name, _ => HomeScene.BuildPage().Add<Opener>().Show = show);
}
