namespace LudoMivel.Game.Legacy;

/// <summary>Applies the <see cref="CupScrollStructure"/> to its panel once, as soon as the panel appears.</summary>
public abstract class CupScrollLayout(CupKind kind) : Component
{
    internal bool Applied { get; set; }

    public void Apply()
    {
        var layout = CupPanelLayout.Of(kind);
        if (!Applied && !layout.LeavesAlone(Node)) Applied = layout.Structure.Configure(Node);
    }

    public void Refresh()
    {
        Applied = false;
        Apply();
    }

    protected override void OnEnable() => Apply();
}
