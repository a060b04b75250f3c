namespace LudoMivel.Game;

/// <summary>A component of a contest's panel, which finds its parts by name and skips those that are missing.</summary>
public abstract class CupComponent(CupKind kind) : Component
{
    IContestBinder? heard;

    public CupKind Kind => kind;

    protected IContestBinder? Binder => Get<IContestBinder>();

    internal virtual Node? Part(string part) => kind.Find(Node, part);

    internal T? Part<T>(string part) where T : class => Part(part)?.Get<T>();

    protected void Write(string part, string text) => Part<Label>(part)?.Text = text;

    protected void Bind(Action action, params ReadOnlySpan<string> parts)
    {
        foreach (var part in parts) Bind(action, Part<Button>(part));
    }

    protected void BindHeader(Action action, string role) =>
        Bind(action, Node.MaybeBelow($"{kind.Panel}{role}Button")?.Get<Button>());

    /// <summary>Several components want the same buttons; the last to ask has them alone.</summary>
    protected static void Bind(Action action, Button? button)
    {
        if (button == null) return;
        button.Wire(action);
        button.Get<LudoMivelAAAModeSubmitIconMotion>()?.Configure();
        button.Get<LudoMivelAAAPanelInteractiveFX>()?.RehookClick();
    }

    protected virtual void OnDataChanged() { }

    protected override void OnEnable()
    {
        heard = Binder;
        heard?.DataChanged += OnDataChanged;
    }

    protected override void OnDisable()
    {
        heard?.DataChanged -= OnDataChanged;
        heard = null;
    }
}
