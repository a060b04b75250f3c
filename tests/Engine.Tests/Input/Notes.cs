/*
 * Components that write pointer, selection and drag notices into one static list as node name and
 * notice, so that tests can compare the order across several objects. The list outlives a test and
 * has to be cleared before the next.
 */
namespace LudoMivel.Engine.Tests.Input;

/// <summary>Writes down every notice it hears.</summary>
public class Notes
    : Component, IPointerEnter, IPointerLeave, IPointerPress, IPointerRelease, IPointerClick, ISelect, IDeselect
{
    public static readonly List<string> Heard = [];

    public void OnPointerEnter(PointerEvent pointer) => Note("enter");

    public void OnPointerLeave(PointerEvent pointer) => Note("leave");

    public void OnPointerPress(PointerEvent pointer) => Note($"press {pointer.Button}");

    public void OnPointerRelease(PointerEvent pointer) => Note(pointer.IsDragging ? "release after a drag" : "release");

    public void OnPointerClick(PointerEvent pointer) => Note("click");

    public void OnSelect() => Note("select");

    public void OnDeselect() => Note("deselect");

    protected void Note(string what) => Heard.Add($"{Node.Name} {what}");
}

/// <summary>
/// Kept apart from Notes because listening for drags changes who owns a gesture: a node with plain
/// Notes leaves the drag to an ancestor.
/// </summary>
public sealed class DragNotes : Notes, IDragStart, IDrag, IDragEnd
{
    public void OnDragStart(PointerEvent pointer) => Note("drag start");

    public void OnDrag(PointerEvent pointer) => Note($"drag {pointer.Moved.X}");

    public void OnDragEnd(PointerEvent pointer) => Note("drag end");
}
