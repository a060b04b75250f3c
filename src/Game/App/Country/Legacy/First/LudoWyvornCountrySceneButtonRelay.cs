/*
 * Sends a tap whose method name contains "continue" or "confirm" straight to the
 * LudoMivelCountrySceneController, if the scene has one. Other names, or a missing controller, go
 * through the base relay's Click.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Prefers the live controller for a Continue; shown in "Legacy.Country.Labelled".</summary>
public sealed class LudoWyvornCountrySceneButtonRelay() : OnboardingButtonRelay("CountrySceneRelay", "OnClickCountry")
{
    protected override (string, string) Complaints => ("Method name missing for", "Legacy method ignored:");

    protected override bool Warns => logDebug;

    public override void Click()
    {
        var continues = methodName.Word().Contains("continue") || methodName.Word().Contains("confirm");
        if (continues && Find.First<Game.LudoMivelCountrySceneController>() is { } controller) controller.Continue();
        else base.Click();
    }
}
