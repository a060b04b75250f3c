namespace LudoMivel.Game;

/// <summary>A component that shows the academy, and draws itself again whenever that changes.</summary>
public abstract class AcademyView : Component
{
    LudoMivelPracticeModeService? service;

    protected static LudoMivelAAAHomeController? Home => LudoMivelAAAHomeController.Instance;

    protected LudoMivelPracticeModeService Service =>
        service = service.OrNull() ?? LudoMivelPracticeModeService.Resolve();

    protected abstract void Redraw();

    protected override void OnEnable()
    {
        Service.StateChanged += Redraw;
        Redraw();
    }

    protected override void OnDisable() => service?.StateChanged -= Redraw;

    /// <summary>Designs differ in what they show, so a part that is missing is skipped.</summary>
    protected Node? Part(string path) => path.Split('/').Aggregate<string, Node?>(Node, PanelTools.FindDeep);

    protected void Write(string path, string text) => Part(path)?.Get<Label>()?.Text = text;

    protected void Bind(Action action, params string[] names)
    {
        foreach (var name in names) Part(name)?.Get<Button>()?.Node.Bind(action);
    }
}
