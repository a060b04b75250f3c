/*
 * Keeps one active, one pressed and one hovered key, and lights every button whose key is any of
 * these. Each change repaints all the buttons, so colours never depend on what was drawn before.
 * InstallNavButtons gives the buttons their controller and key.
 */
namespace LudoMivel.Game;

/// <summary>
/// Which entry of the bottom navigation is active, pressed and hovered, and their colours. Today's home has a bar of
/// its own; shown in "Legacy.Home.Promo".
/// </summary>
sealed class BottomNavigation(LudoMivelAAAHomeController home)
{
    /// <summary>
    /// Each key is also part of an object name: "Wallet" stands for "NavWalletButton".
    /// </summary>
    static readonly string[] Keys = [HomeNames.Lobby, "Wallet", "Profile", "Support", "Settings"];
    /// <summary>
    /// The inactive background has alpha 0, so only the text shows.
    /// </summary>
    static readonly Color NavActiveBg = Color.Hex("#FFD100"), NavInactiveBg = new(1, 1, 1, 0);
    static readonly Color NavActiveText = Color.Hex("#080808"), NavInactiveText = new(1, 0.97f, 0.85f, 0.55f);

    string? pressed, hovered;

    public string Active { get; private set; } = HomeNames.Lobby;

    /// <summary>
    /// Pressed and hovered are dropped too, or the entry just left could stay lit.
    /// </summary>
    public void SetActive(string key)
    {
        (Active, pressed, hovered) = (key, null, null);
        RefreshNavVisuals();
    }

    public void SetPressed(string key, bool on) => Mark(ref pressed, key, on);

    public void SetHovered(string key, bool on) => Mark(ref hovered, key, on);

    public void InstallNavButtons()
    {
        foreach (var key in Keys)
            if (home.Objects.FindStartupObject($"Nav{key}Button")?.GetOrAdd<LudoMivelAAAHomeNavButton>() is { } button)
                (button.Controller, button.NavKey) = (home, key);
        RefreshNavVisuals();
    }

    void RefreshNavVisuals()
    {
        foreach (var key in Keys)
        {
            if (home.Objects.FindStartupObject($"Nav{key}Button") is not { } button) continue;
            var lit = key == Active || key == pressed || key == hovered;
            button.Get<Picture>()?.Color = lit ? NavActiveBg : NavInactiveBg;
            foreach (var text in button.EachBelow<TextGraphic>(inactive: true))
                text.Color = lit ? NavActiveText : NavInactiveText;
        }
    }

    void Mark(ref string? marked, string key, bool on)
    {
        // Switching off clears the mark only if it still belongs to that key. If Wallet is
        // hovered, then Profile, a late "off" from Wallet leaves Profile lit.
        if (on || marked == key) marked = on ? key : null;
        RefreshNavVisuals();
    }
}
