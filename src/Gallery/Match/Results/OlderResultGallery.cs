using LudoMivel.Game.Legacy;

namespace LudoMivel.Gallery;

/// <summary>The bare result panel, dressed by the effects that came before the result page.</summary>
static class OlderEffectsGallery
{
    public static readonly SceneEntry[] Entries =
    [
        new("Legacy.Result.Professional", _ => Build<LudoMivelResultSceneProfessionalV1>()),
        new("Legacy.Result.Fireworks", _ => Build<LudoMivelResultFireworksProfessionalV2>()),
    ];

    static void Build<TEffect>() where TEffect : PanelFireworks, new()
    {
        Stage.Input();
        var panel = ResultPanel.Build(Stage.Canvas("OlderResult")).Carrying<TEffect>();
        var hero = panel.FindBelow("Hero")!;
        hero.Add<LudoMivelAAAResultCinematicChromeV1>(chrome =>
        {
            (chrome.StageBackground, chrome.AuraSoft) = (hero.Get<Picture>(), hero.Child("HeroShine")!.Get<Picture>());
            chrome.HeroTitle = hero.FindBelow("HeroTitle")!.Get<Label>();
        });
        panel.Root.Add<Opener>().Show = _ =>
            panel.Get<LudoMivelAAAResultPanelController>()!.Show(ResultSamples.All[0].Build(), null, null, null);
    }
}
