namespace LudoMivel.Game;

/// <summary>What navigation asks of home's controller. The navigator and the caches live on its object.</summary>
public abstract class HomeLobby : Component
{
    /// <summary>The lobby of the loaded home, also while it is switched off.</summary>
    public static HomeLobby? Current => Find.First<HomeLobby>(inactive: true);

    /// <summary>Tells the player, whatever screen is open: by home's toast, or else by the system's.</summary>
    public static void Tell(string? message)
    {
        if (message.IsBlank()) return;
        if (Current is { } home) home.ShowToast(message!);
        else if (GameManager.Instance?.Toasts is { } hub) hub.Show(message);
        else LudoMivelInAppWebView.ShowOpeningToast(message);
    }

    /// <summary>The page of home itself that is on show; none for its front.</summary>
    public virtual object? ShownPanel => null;

    /// <summary>Opens a route again as the page it is now, where it has more than one; else none.</summary>
    public virtual Action? WayTo(RouteTraits route) => null;

    /// <summary>Closes utility scenes, panels and sheets, and shows the lobby itself.</summary>
    public abstract void ShowHome();

    /// <summary>The same, and shows the lobby's front page.</summary>
    public virtual void ShowFront() => ShowHome();

    /// <summary>Wakes the lobby as it was left; false when it must be shown anew.</summary>
    public abstract bool TryRestoreRetainedHome();

    /// <summary>A lobby without a toast of its own uses the system's.</summary>
    public virtual void ShowToast(string message) => LudoMivelInAppWebView.ShowOpeningToast(message);

    /// <summary>What a toast such as "Opening Leaderboard..." waited for has come, and is not to be covered.</summary>
    public virtual void EndWaitingToast() { }

    public abstract void HandlePanelBack();

    /// <summary>False when no history panel lies over a route.</summary>
    public abstract bool TryCloseHistoryCenterPanelFromAdditive();

    public abstract void OpenPanelFromRouter(string panelName);

    public abstract void OpenSheetFromRouter(string panelName);

    public abstract void OpenClassic();

    public abstract void OpenWallet();

    public abstract void OpenDepositForOffer(int offerId, string? minDeposit, string? currencyCode);

    /// <summary>The shop as a panel of home; false when there is none.</summary>
    public abstract bool OpenLegacyMivelShopFallback(string tab, int coinPackId, int offerId, float tapTime);
}
