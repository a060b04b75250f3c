/*
 * Binds the Daily and Refer tab buttons so that a click shows one panel and hides the other.
 * AutoInstall adds the component through TryInstall, and OnStart either destroys its node or
 * starts KeepBound, which calls Bind every half second. A marker on each bound button keeps Bind
 * from replacing its handler again.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Makes the two tabs switch their panels in a home without the home system. The panel's controller replaced it; shown
/// in "Legacy.Rewards.DirectTabs".
/// </summary>
[Single]
public sealed class LudoMivelAAARewardsCenterDirectTabBinder : Component
{
    public const string ServiceName = "LudoMivel_RewardsCenterDirectTabBinder_Service";

    static readonly (string Key, string Button, string Panel)[] Tabs =
    [
        ("daily", "RewardsCenterTab_Daily", "RewardsCenterDailyPanel"),
        ("refer", "RewardsCenterTab_Refer", "RewardsCenterReferPanel"),
    ];

    public static void AutoInstall()
    {
        App.Scenes.Loaded += (scene, _) => TryInstall(scene);
        // The event covers scenes loaded later; the one already active needs its own call.
        TryInstall(App.Scenes.Active);
    }

    public static void TryInstall(Scene? scene)
    {
        if (!LudoMivelHomeSystemGate.IsInstalled && scene?.Name == SceneNames.Home)
            Resident.Ensure<LudoMivelAAARewardsCenterDirectTabBinder>(ServiceName);
    }

    public static void ShowTab(string key)
    {
        foreach (var (own, button, panel) in Tabs)
        {
            // Compares two yes-or-no answers, so any key other than "refer" shows the daily panel.
            var isShown = own == "refer" == (key == "refer");
            Find.Any(panel)?.Active = isShown;
            // The shown tab's button is switched off, which leaves the other one to be clicked.
            Find.Any(button)?.Get<Button>()?.Interactable = !isShown;
        }
    }

    protected override void OnStart()
    {
        if (LudoMivelHomeSystemGate.IsInstalled || LudoMivelHomeSystemGate.SuppressLegacyBootstraps) Node.Destroy();
        else Run(KeepBound());
    }

    public static void Bind()
    {
        foreach (var (key, name, _) in Tabs)
        {
            if (Find.Any(name)?.Get<Button>() is not { } button)
                Log.Warning($"[RewardsCenterDirectTab] Missing {name} button.");
            else if (button.Get<RewardsCenterDirectTabMarker>() is null)
            {
                button.Node.Add<RewardsCenterDirectTabMarker>().key = key;
                // A new event drops the handlers the button had, so ShowTab is all that a click
                // runs from here.
                button.Clicked = new();
                button.Clicked.Add(() => ShowTab(key));
            }
        }
    }

    static IEnumerator KeepBound()
    {
        while (true)
        {
            // Repeated because buttons may appear or be rebuilt after the start; a new button has
            // no marker and is bound on the next pass.
            Bind();
            yield return Wait.Seconds(0.5f);
        }
    }
}
