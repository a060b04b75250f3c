namespace LudoMivel.Game.Legacy;

/// <summary>Hands counts of players to a <see cref="LudoMivelHomeHeroSlider"/>, wherever that is.</summary>
public sealed class LudoMivelHomeHeroSliderBackendBridge : Component
{
    [MayBeEmpty] public LudoMivelHomeHeroSlider? slider;

    LudoMivelHomeHeroSlider? Slider => slider = slider.OrNull() ?? Find.First<LudoMivelHomeHeroSlider>(inactive: true);

    public void SetOnlineNow(int count) => Slider?.SetOnlineNow(count);

    /// <summary>Offered to whoever knows the counts.</summary>
    public void SetModeCounts(int duelLive, int arenaLive, int globalCombatLive, int localCupLive) =>
        Slider?.SetOnlineNowFromModeCounts(duelLive, arenaLive, globalCombatLive, localCupLive);
}
