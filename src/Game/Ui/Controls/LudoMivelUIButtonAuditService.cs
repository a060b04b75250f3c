namespace LudoMivel.Game;

/// <summary>Where scenes ask for their buttons to be audited. It audits none: the button safety repairs them.</summary>
public sealed class LudoMivelUIButtonAuditService : Component
{
    static LudoMivelUIButtonAuditService? instance;

    public static void Bootstrap() { }

    /// <summary>Offered, as is the next.</summary>
    public static void ScheduleAudit(Node? root, string scope) { }

    public static void ScheduleSceneAudit(Scene? scene) { }

    protected override void OnWake()
    {
        if (instance != null) Node.Destroy();
        else (instance = this).Node.KeepAcrossLoads();
    }
}
