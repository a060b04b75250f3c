/*
 * Checks the texts that leave the app for friends: the invitation, the player card and a cup
 * result. Each is compared word for word in French, through the clipboard or, for the cup result,
 * through App.Wording.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.AccountArea;

public sealed class SharedTextTests : IDisposable
{
    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>Friends read the sharer's language, also when it was chosen a moment ago, and a name as it is.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void What_is_shared_with_friends_is_in_the_sharer_s_language(bool isChosenNow)
    {
        // The name is also a phrase that the app has words for, so translating the whole shared
        // text would spoil it; the card below must still begin with Win Rate.
        app.SignIn("Win Rate", language: isChosenNow ? "en" : "fr");
        app.Open(SceneNames.Home);
        Hand.Wait(2);
        if (isChosenNow) LudoMivelOnboardingPrefs.SetLanguage("fr");
        Hand.Wait(2);
        var (code, sheet) = (app.Get<Referrals>().CodeOf(app.Player), (ShareSheetStandIn)App.Device.ShareSheet);

        LudoMivelAAAHomeController.Instance!.OpenReferEarn();
        Hand.WaitFor("Ready to share");
        Hand.Tap("Share invite");
        Assert.StartsWith($"Rejoins-moi sur LudoMivel avec mon code {code} !\nLien d'invitation : https://",
            App.Device.Clipboard.Text);
        Hand.Back();
        Hand.Wait(1);

        Hand.Tap(Find.First<HomeReferenceView>()!.Profile!.Node);
        Hand.WaitFor("Player card");
        Hand.Wait(1);
        Hand.Tap("Player card");
        Hand.Wait(0.5);
        Hand.Tap("Share player card");
        // D7 pads the id with zeros to seven digits, so 42 would read LM-0000042.
        Assert.Equal($"Win Rate | LM-{app.Player.Id:D7} | Gambie | - de victoires\nJoue avec moi sur LudoMivel. "
            + $"Code de parrainage : {code}", App.Device.Clipboard.Text);

        var run = LudoMivelAAAResultPanelModel.FromTournamentRun("Ridero Var", null, false, 1010, "4", 1, 3, false, false,
            false, null);
        // French groups thousands with a no-break space, hence the escape in 1 010; a plain space
        // would not match.
        Assert.Equal("LudoMivel - Partie de Coupe Dalasi | Score 1\u00A0010 | Rang n° 4",
            App.Wording.Shown(LudoMivelAAAResultPanelController.BuildTournamentShareText(run)));
    }
}
