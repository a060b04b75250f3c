namespace LudoMivel.Game;

/// <summary>Follows the link under a tap on its text.</summary>
public sealed class PageLinks : Component, IPointerClick
{
    public Action<int>? Follow { get; set; }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (int.TryParse(Get<Label>()?.LinkAt(pointer.Position), out var link)) Follow?.Invoke(link);
    }
}
