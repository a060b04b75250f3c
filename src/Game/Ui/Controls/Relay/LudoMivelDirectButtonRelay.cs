/*
 * Keeps a button's click bound to methods that are named in data. ArmDirectOwnership clears the
 * click's listeners if told to and adds InvokeDirect; it runs on waking, three times while
 * settling after each enabling, at a press and on resuming. A click then runs the resolved calls
 * in order, and a call that returns an enumerator goes on as a routine. While ownership is
 * suspended, neither arming nor invoking does anything.
 */
namespace LudoMivel.Game;

/// <summary>Owns a button's click: it calls methods that the scene names, and strips what other code adds.</summary>
[Order(32000), Single, Needs(typeof(Button))]
public sealed class LudoMivelDirectButtonRelay : Component, IPointerPress
{
    /// <summary>
    /// Filled at the first lookup and kept, even when empty, so a later change of target, name or
    /// arguments does not reach InvokeDirect.
    /// </summary>
    List<DirectCall>? calls;
    Routine? settling;
    bool invoking, hasReported;

    public Button? Button { get => field.OrNull() ?? Get<Button>(); set; }

    public Component? Target { get => field.OrNull(); set; }

    /// <summary>One name, or several parted by ";".</summary>
    public string MethodName { get; set; } = "";

    public List<DirectArgument> Arguments { get; set; } = [];

    /// <summary>Where the binding was made, for the error when it fails.</summary>
    public string BindingSource { get; set; } = "";

    public bool ClearRuntimeListeners { get; set; } = true;

    public bool ReassertBeforePointerClick { get; set; } = true;

    public bool IsOwnershipSuspended { get; private set; }

    public bool HasValidBinding => Button is not null && CanInvoke(Target, MethodName, Arguments);

    public static bool CanInvoke(Component? target, string? methodName, IReadOnlyList<DirectArgument>? arguments) =>
        DirectCall.Resolve(target, methodName, arguments ?? []).Count > 0;

    public void InvokeDirect()
    {
        // The flag stops a called method from clicking its way back in here; routines that were
        // started do not hold it.
        if (IsOwnershipSuspended || invoking) return;
        if (Target is not { } target || string.IsNullOrWhiteSpace(MethodName)) Report("target or method is missing");
        else if (Resolved().Count == 0) Report("matching target method was not found");
        else Call(target);
    }

    /// <summary>For a screen that drives the button itself.</summary>
    public void SuspendDirectOwnership()
    {
        IsOwnershipSuspended = true;
        // Without this, a settling routine would live on through the suspension and could arm the
        // button after an early resume.
        Stop(settling);
    }

    /// <summary>Offered: takes the button back after a suspension.</summary>
    public void ResumeDirectOwnership()
    {
        IsOwnershipSuspended = false;
        ArmDirectOwnership();
    }

    public void OnPointerPress(PointerEvent pointer)
    {
        // A press comes before its click, so listeners added since the last arming are gone before
        // they could run.
        if (ReassertBeforePointerClick) ArmDirectOwnership();
    }

    protected override void OnWake()
    {
        Resolved();
        ArmDirectOwnership();
    }

    protected override void OnEnable()
    {
        Stop(settling);
        if (!IsOwnershipSuspended) settling = Run(Settle());
    }

    protected override void OnDisable() => Stop(settling);

    List<DirectCall> Resolved() => calls ??= DirectCall.Resolve(Target, MethodName, Arguments);

    void Call(Component target)
    {
        invoking = true;
        try
        {
            foreach (var call in Resolved())
                if (call.On(target) is IEnumerator routine) Run(routine);
        }
        catch (Exception error)
        {
            // The error ends the rest of the chain but stays here, so the flag below is still
            // reset.
            Log.Error($"[DirectButton] '{Node.Name}' failed", error);
        }
        invoking = false;
    }

    // The scene's other components bind their listeners during their first frame.
    IEnumerator Settle()
    {
        ArmDirectOwnership();
        yield return null;
        ArmDirectOwnership();
        yield return Wait.EndOfFrame;
        ArmDirectOwnership();
    }

    void ArmDirectOwnership()
    {
        if (IsOwnershipSuspended || Button is not { Clicked: var clicked }) return;
        if (ClearRuntimeListeners) clicked.RemoveAll();
        // Clearing may have taken the effect's own click listener as well, so it is hooked up
        // again afterwards.
        Get<LudoMivelAAAPanelInteractiveFX>()?.RehookClick();
        // If the scene already lists InvokeDirect for this object, adding it in code too would run
        // the calls twice for one click.
        if (!clicked.InScene.Any(listener => listener.Target == this && listener.Operation == nameof(InvokeDirect)))
            clicked.AddOnce(InvokeDirect);
    }

    void Report(string reason)
    {
        // Only the first failure is logged, or each further click would repeat it.
        if (hasReported) return;
        hasReported = true;
        Log.Error($"[DirectButton] '{Node.Name}' cannot invoke {Target?.GetType().FullName ?? "<null>"}.{MethodName}: "
            + $"{reason}. Source: {BindingSource}");
    }
}
