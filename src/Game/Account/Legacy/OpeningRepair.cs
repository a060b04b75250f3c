namespace LudoMivel.Game.Legacy;

/// <summary>Repairs its panel as it opens, and twice in the next frame, over what others wrote meanwhile.</summary>
public abstract class OpeningRepair : Component
{
    Routine? deferredApply;

    public abstract void ApplyNow();

    protected override void OnEnable()
    {
        ApplyNow();
        Stop(deferredApply);
        deferredApply = Run(ApplyAfterLayoutFrames());
    }

    protected override void OnDisable() => Stop(deferredApply);

    IEnumerator ApplyAfterLayoutFrames()
    {
        yield return null;
        ApplyNow();
        yield return Wait.EndOfFrame;
        ApplyNow();
    }
}
