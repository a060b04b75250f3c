/*
 * Watches the wallet's account overlay and hides it when its sheet cannot be shown. Enabling, a
 * scene load and regained focus start a delayed test through Install, OnUpdate tests a newly
 * opened sheet, and an add press starts a test of its own. These all end in RepairOrFailClosed,
 * which notes a sheet that passed in validSheet so that later frames skip it. A save press sets
 * saveWatchActive instead, which holds back the test in OnUpdate while WatchSave polls the
 * overlay.
 */
using static LudoMivel.Game.Legacy.AccountSheetRescue;
using static LudoMivel.Game.Legacy.OlderMoneyWords;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Never leaves a player under a scrim without its sheet. <see cref="AccountSheet"/> shows both at once now; shown in
/// "Legacy.Wallet.Accounts".
/// </summary>
[Order(20000)]
public sealed class LudoMivelWalletAddAccountBlackScreenGuard : Component
{
    const string SaveTag = "[WalletAddAccountSaveFix]";
    const float SaveWatchSeconds = 12, OrphanSeconds = 0.35f;

    /// <summary>
    /// Keeps the handler given to each button, so that OnDisable removes just that one and Bind,
    /// which runs on every frame, does not subscribe twice.
    /// </summary>
    readonly Dictionary<Button, Action> bindings = [];
    Routine? installRoutine, pressRoutine;
    /// <summary>
    /// The sheet that last passed; null makes the next update test again. It is compared by
    /// identity, so a replaced sheet is tested too.
    /// </summary>
    Node? validSheet;
    bool saveWatchActive;

    static Node? OpenOverlay => Loaded(OverlayName) is { IsActive: true } overlay ? overlay : null;

    static bool IsWalletLoaded => App.Scenes.Find(SceneNames.Wallet) is not null || Loaded("WalletPanel") is not null;

    protected override void OnEnable()
    {
        App.Scenes.Loaded += OnSceneLoaded;
        Install();
    }

    protected override void OnDisable()
    {
        App.Scenes.Loaded -= OnSceneLoaded;
        StopAllRoutines();
        foreach (var (button, handler) in bindings) button.Clicked.Remove(handler);
        bindings.Clear();
    }

    protected override void OnAppFocus(bool focused)
    {
        if (focused) Install();
    }

    protected override void OnAppPause(bool paused) => OnAppFocus(!paused);

    protected override void OnUpdate()
    {
        if (!IsWalletLoaded) return;
        Bind();
        // A closed overlay resets both marks, so the next opening is tested afresh. The save watch
        // comes before the sheet tests, as they could close the overlay in the middle of a save.
        if (OpenOverlay is not { } overlay) (validSheet, saveWatchActive) = (null, false);
        else if (saveWatchActive) return;
        else if (Under(overlay, SheetName) is not { } sheet) RepairOrFailClosed("update");
        else if (sheet != validSheet) RepairOrFailClosed("overlay-open");
    }

    /// <summary>
    /// Searches the sheet and the overlay separately, since the sheet may lie outside the overlay.
    /// The scrim is left out both times, or it would count as content by itself.
    /// </summary>
    static bool HasContent(Node overlay) => Under(overlay, ScrimName) is var scrim
        && (HasVisibleContent(Under(overlay, SheetName), scrim) || HasVisibleContent(overlay, scrim));

    /// <summary>
    /// The end of a frame alone could still fall in the frame of the press; the extra yield puts
    /// the test after a full frame.
    /// </summary>
    static IEnumerator AfterNextFrame()
    {
        yield return null;
        yield return Wait.EndOfFrame;
    }

    void OnSceneLoaded(Scene scene, SceneMode mode)
    {
        (validSheet, saveWatchActive) = (null, false);
        Install();
    }

    void Install()
    {
        // Stops the earlier wait, so focus and a scene load in quick succession leave one test
        // running.
        Stop(installRoutine);
        if (IsActiveAndEnabled) installRoutine = Run(TestOnceLoaded());
    }

    IEnumerator TestOnceLoaded()
    {
        yield return AfterNextFrame();
        // Waits at most 29 times 0.1 seconds, about 2.9 seconds of real time. If the wallet comes
        // later, OnUpdate takes over the testing.
        for (var tries = 1; tries < 30 && !IsWalletLoaded; tries++) yield return Wait.RealSeconds(0.1f);
        if (IsWalletLoaded) RepairOrFailClosed("scene-ready");
    }

    void Bind()
    {
        // Dictionary allows Remove during enumeration on current .NET, but an entry added inside
        // this loop would make it throw.
        foreach (var (button, _) in bindings)
            if (button.IsDestroyed) bindings.Remove(button);
        foreach (var button in Find.Each<Button>(inactive: true))
        {
            var isSave = button.Node.Name == "WalletAccountSheetSaveButton";
            if (bindings.ContainsKey(button) || !(isSave || button.Node.Name.HoldsAny("addaccount"))) continue;
            button.Clicked.Add(bindings[button] = isSave ? OnSavePressed : OnAddPressed);
            Log.Info($"{(isSave ? SaveTag + " Bound save lifecycle monitor" : Tag + " Bound")} to {button.Node}.");
        }
        GivePressGraphic(Loaded(ScrimName)?.GetBelow<Button>(inactive: true), Tag);
    }

    void OnAddPressed() => Follow(TestAfterPress(), isSave: false);

    void OnSavePressed() => Follow(WatchSave(), isSave: true);

    void Follow(IEnumerator press, bool isSave)
    {
        // Routine and flag change together. An add press during a save stops WatchSave, so the
        // flag must fall here, or OnUpdate would go on skipping its tests.
        Stop(pressRoutine);
        (validSheet, saveWatchActive) = (null, isSave);
        pressRoutine = Run(press);
    }

    IEnumerator TestAfterPress()
    {
        yield return AfterNextFrame();
        if (!RepairOrFailClosed("add-account-click")) yield break;
        yield return null;
        // A layout pass may have moved it since.
        RepairOrFailClosed("add-account-click-late");
    }

    /// <summary>Only ever hides the overlay; the request goes on.</summary>
    IEnumerator WatchSave()
    {
        yield return AfterNextFrame();
        var deadline = App.Clock.RealTime + SaveWatchSeconds;
        double? hiddenSince = null;
        while (OpenOverlay is { } overlay)
        {
            var now = App.Clock.RealTime;
            // Null while content is visible. The first empty poll sets the time, later empty ones
            // keep it, and content clears it: empty from 10.0, the overlay closes at the first
            // poll from 10.35 on.
            hiddenSince = HasContent(overlay) ? null : hiddenSince ?? now;
            // With content visible the difference is null and its comparison false, so only the
            // deadline can end the watch then.
            if (now >= deadline || now - hiddenSince >= OrphanSeconds)
            {
                saveWatchActive = false;
                // At the deadline a sheet with content stays open; the flag is already down, so
                // OnUpdate tests it again.
                if (hiddenSince is null) yield break;
                overlay.Active = false;
                Log.Warning($"{SaveTag} Closed orphaned black overlay after Save"
                    + (now >= deadline ? " timeout." : "; backend save was not cancelled."));
                yield break;
            }
            yield return Wait.RealSeconds(0.1f);
        }
        saveWatchActive = false;
        Log.Info($"{SaveTag} Save closed the account overlay normally.");
    }

    bool RepairOrFailClosed(string source)
    {
        // Cleared first, so that a failed test leaves no sheet marked as good. False also covers
        // the case of no open overlay.
        validSheet = null;
        if (OpenOverlay is not { } overlay) return false;
        if (Repair(overlay, source) is not { } reason)
        {
            validSheet = Under(overlay, SheetName);
            return true;
        }
        // The controller goes first, so that its pending open is dropped and its sheet closed. An
        // exception is only logged, because the overlay must still be hidden afterwards.
        try
        {
            Find.First<LudoMivelAAAWalletSavedAccountsController>(inactive: true)?.CloseSheet();
        }
        catch (Exception error)
        {
            Log.Warning($"{Tag} CloseSheet fail-safe failed: {error.GetBaseException().Message}");
        }
        // The controller refuses while it saves.
        overlay.Active = false;
        Log.Error($"{Tag} Prevented black Wallet screen. {reason} source={source}.");
        return false;
    }
}
