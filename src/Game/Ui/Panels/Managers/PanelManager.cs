namespace LudoMivel.Game;

/// <summary>Opens a scene's full-screen panels by id, one at a time.</summary>
[Single]
public sealed class PanelManager : ViewManager<PanelBase>
{
    public event Action<string>? PanelOpened, PanelClosed;

    /// <summary>The manager's own object unless set.</summary>
    [MayBeEmpty]
    public Box? PanelLayer { get => field.OrNull(); set; }

    public List<PanelRegistration> Panels { get; set; } = [];

    protected override string Noun => "Panel";

    protected override Box? Layer => PanelLayer;

    protected override IEnumerable<(string?, PanelBase?)> Authored => Panels.Select(row => (row.Id, row.Template));

    public void OpenPanel(string? id) => OpenPanel(id, null);

    public void OpenPanel(string? id, object? payload)
    {
        if (!HasId(id)) return;
        if (PanelHooks.Current.Navigation?.OpensInstead(id, $"PanelManager.OpenPanel/{id}") != true) Open(id, payload);
    }

    /// <summary>Offered: for a panel that is built by code.</summary>
    public void RegisterPanel(string? id, PanelBase? template) => Register(id, template);

    /// <summary>Offered: readies a panel without opening it.</summary>
    public PanelBase? GetOrCreatePanel(string id) => Spawn(id);

    protected override void TellOpened(string id) => PanelOpened?.Invoke(id);

    protected override void TellClosed(string id) => PanelClosed?.Invoke(id);
}
