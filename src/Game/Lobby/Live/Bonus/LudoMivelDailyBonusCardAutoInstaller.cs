namespace LudoMivel.Game;

/// <summary>Gives the bonus card of an older lobby its binder. Today's card is built with one.</summary>
public static class LudoMivelDailyBonusCardAutoInstaller
{
    public static void TryInstall()
    {
        if (LudoMivelHomeSystemGate.SuppressLegacyBootstraps
            || Find.Named("DailyBonusCard").FirstOrDefault() is not { } card
            || card.Get<LudoMivelDailyBonusCardBinder>() is not null) return;
        card.Add<LudoMivelDailyBonusCardBinder>();
        Log.Info("[LudoMivelDailyBonusCardAutoInstaller] DailyBonusCard binder installed.");
    }
}
