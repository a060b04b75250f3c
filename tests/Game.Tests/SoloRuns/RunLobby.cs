/*
 * Chains the requests of a contest through callbacks, because each step needs the result of the
 * one before. Any mode but local_cup is played as global combat, with services added to a new
 * node, while the cup uses those already in the app.
 */
namespace LudoMivel.Game.Tests;

/// <summary>Runs inside an app at home, and does what a contest's panel does: join, start, open the board.</summary>
static class RunLobby
{
    public static void Play(string mode)
    {
        var node = new Node("RunLobby");
        if (mode == "local_cup") PlayCup();
        else
            PlayCombat(node.Add<LudoMivelGlobalCombatEventService>(), node.Add<LudoMivelGlobalCombatActionService>());
    }

    static void PlayCup()
    {
        var actions = Find.First<LudoMivelLocalCupActionService>()!;
        Find.First<LudoMivelLocalCupEventService>()!.FetchActiveEvent(cup => actions.Join(cup, _ =>
            actions.StartRun(cup, run => Find.First<LudoMivelSceneFlowRouter>()!.HandleLocalCupStartRun(cup, run))));
    }

    static void PlayCombat(LudoMivelGlobalCombatEventService events, LudoMivelGlobalCombatActionService actions) =>
        events.FetchActiveEvent(combat => actions.Join(combat, joined =>
            actions.GetSession(combat, LudoMivelGlobalCombatActionService.ExtractEntryId(joined.raw_json), run =>
            {
                // Save is called only for a successful run, and the board loads only if it returns
                // true, so the run is stored first.
                if (run.success && LudoMivelGlobalCombatRunState.Save(combat, run, SceneNames.Gameplay))
                    App.Scenes.Load(SceneNames.Gameplay);
            })));
}
