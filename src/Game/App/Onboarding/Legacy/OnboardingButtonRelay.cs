using System.Reflection;

namespace LudoMivel.Game.Legacy;

/// <summary>Hands a button's click to an operation that the scene names.</summary>
/// <param name="tag">Begins its log lines.</param>
public abstract class OnboardingButtonRelay(string tag, string operation) : Component
{
    [MayBeEmpty] public Component? target;
    public string methodName = operation;
    public bool logDebug;

    protected virtual (string NoName, string NotFound) Complaints => ("Method missing for", "Method not found:");

    protected virtual bool Warns => true;

    public virtual void Click()
    {
        if (target == null) Warn($"Target missing for {Node.Name}");
        else if (methodName.IsBlank()) Warn($"{Complaints.NoName} {Node.Name}");
        else Call(target, $"{target.GetType().Name}.{methodName}");
    }

    void Call(Component callee, string fullName)
    {
        const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        if (callee.GetType().GetMethod(methodName, Any, []) is not { } method)
        {
            Warn($"{Complaints.NotFound} {fullName}");
            return;
        }
        try
        {
            method.Invoke(callee, null);
            if (logDebug) Log.Info($"[{tag}] Called {fullName}");
        }
        catch (TargetInvocationException failure)
        {
            Log.Error($"[{tag}] Failed calling {fullName} | {failure.GetBaseException().Message}");
        }
    }

    void Warn(string message)
    {
        if (Warns) Log.Warning($"[{tag}] {message}");
    }
}
