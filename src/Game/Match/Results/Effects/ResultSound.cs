using static LudoMivel.Game.LudoMivelAAAResultPanelState;

namespace LudoMivel.Game;

/// <summary>The tune of a win or a loss, once, when the panel beside it comes to show one.</summary>
public sealed class ResultSound : Component
{
    LudoMivelAAAResultPanelState? heard;

    protected override void OnUpdate()
    {
        var state = Get<LudoMivelAAAResultPanelController>()!.ReferenceModel is { IsTournament: false } model
            ? model.State
            : (LudoMivelAAAResultPanelState?)null;
        if (state == heard) return;
        heard = state;
        if (state is Victory or RunnerUp) AudioManager.Instance?.PlayWin();
        else if (state is Defeat) AudioManager.Instance?.PlayLose();
    }

    protected override void OnDisable() => heard = null;
}
