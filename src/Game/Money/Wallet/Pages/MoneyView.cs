namespace LudoMivel.Game;

/// <summary>A page that a <see cref="MoneyPrototypeLayout"/> lays out while it is on show.</summary>
public abstract class MoneyView : Component, IScreenOwner
{
    public MoneyPrototypeLayout Prototype { get; set; } = new();

    public virtual ScreenKind Screen => Prototype.enabled ? ScreenKind.Money : ScreenKind.None;

    public virtual Font? FontFor(Label text) => Prototype.FontFor(text);

    public virtual void Apply() => Prototype.Apply();

    public void OpenPrototypeSupport() => LudoMivelWebSupportCenterLauncher.OpenHome();

    protected override void OnLateUpdate()
    {
        if (!Node.IsShown) return;
        Refresh();
        Apply();
    }

    /// <summary>In every frame, before the layout.</summary>
    protected abstract void Refresh();

    /// <summary>A call to action shows nothing but its caption.</summary>
    protected static void ShowOnly(Label? caption)
    {
        if (caption?.Node.Parent is not { } button) return;
        foreach (var text in button.EachBelow<Label>())
            if (text != caption) text.Node.Active = false;
    }
}
