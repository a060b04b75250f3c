namespace LudoMivel.Game;

// A result that nobody looks at any more goes home by itself.
public sealed partial class LudoMivelAAAResultPanelController
{
    const int AutoHomeSeconds = 20;

    Routine? autoHomeRoutine;

    void StartAutoHomeCountdownIfEligible(LudoMivelAAAResultPanelModel model)
    {
        StopAutoHomeCountdown();
        if (model.State != LudoMivelAAAResultPanelState.Processing) autoHomeRoutine = Run(CountDown(model));
    }

    void StopAutoHomeCountdown()
    {
        autoHomeRoutine?.Stop();
        autoHomeRoutine = null;
    }

    IEnumerator CountDown(LudoMivelAAAResultPanelModel model)
    {
        var label = uiRefs?.HomeButtonRoot?.GetBelow<Label>(inactive: true);
        var caption = model.SecondaryAction.Or("Home");
        for (var left = AutoHomeSeconds; left > 0; left--)
        {
            label?.Text = $"{caption} · {left}s";
            yield return Wait.RealSeconds(1);
            if (ReferenceModel != model) yield break;
        }
        label?.Text = caption;
        HandleHome();
    }
}
