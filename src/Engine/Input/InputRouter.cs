namespace LudoMivel.Engine;

/// <summary>
/// Brings pointers and keys to the objects they are meant for. A scene has one; when several scenes bring theirs, the
/// one that was there first works and the others wait.
/// </summary>
[Order(-1000), Single]
public sealed class InputRouter : Component
{
    const int FramesBetweenLooks = 6;

    readonly List<Gesture> gestures = [];
    Node? selected;

    /// <summary>The one that works.</summary>
    public static InputRouter? Current => App.Input.Routers is [var first, ..] ? first : null;

    /// <summary>How far a pointer moves before it drags, in units of the phone's screen.</summary>
    public float DragThreshold { get; set; } = 10;

    /// <summary>The object that keys go to.</summary>
    public Node? Selected => selected.OrNull();

    public void Select(Node? node)
    {
        var old = Selected;
        if (old == node) return;
        selected = node;
        Handlers.Tell<IDeselect, InputRouter>(old, this, static (handler, _) => handler.OnDeselect());
        if (Selected == node)
            Handlers.Tell<ISelect, InputRouter>(node, this, static (handler, _) => handler.OnSelect());
    }

    protected internal override void OnEnable() => App.Input.Routers.Add(this);

    protected internal override void OnDisable()
    {
        App.Input.Routers.Remove(this);
        for (var i = 0; i < gestures.Count; i++) gestures[i].Leave();
        gestures.Clear();
        Select(null);
    }

    /// <summary>
    /// Whoever writes leaves the field first, and the page by the next press. False when nobody does, or something lies
    /// over the field by now.
    /// </summary>
    internal bool EndTyping()
    {
        if (Selected is not { } node || Handlers.Nearest<ITyping>(OnTopAt(node.Box)) != node) return false;
        foreach (var component in node.ComponentList)
            if (component is ITyping { TakesEscape: false }) return false;
        Select(null);
        return true;
    }

    internal void Take(in RawInput input)
    {
        switch (input.Kind)
        {
            case RawInputKind.Move: Of(input.Pointer).Move(input.Point); break;
            case RawInputKind.Press: Of(input.Pointer).Press(input); break;
            case RawInputKind.Release: Of(input.Pointer).Release(input); break;
            case RawInputKind.Leave: Of(input.Pointer).Leave(); break;
            case RawInputKind.Wheel: Of(input.Pointer).Turn(input); break;
            case RawInputKind.KeyDown or RawInputKind.Letters: Type(input); break;
        }
    }

    /// <summary>Things also move under a pointer that rests.</summary>
    internal void LookAgain()
    {
        if (App.Clock.Frame % FramesBetweenLooks != 0) return;
        for (var i = 0; i < gestures.Count; i++) gestures[i].Look();
    }

    void Type(in RawInput input)
    {
        if (Selected is not { } node) return;
        if (Handlers.Has<ITyping>(node))
            Handlers.Tell<ITyping, RawInput>(node, input, static (handler, typed) => handler.OnTyping(typed));
        else if (input is { Kind: RawInputKind.KeyDown, Key: Key.Enter } && App.Input.WentDown(Key.Enter))
            Handlers.Tell<ISubmit, InputRouter>(node, this, static (handler, _) => handler.OnSubmit());
    }

    static Node? OnTopAt(Box box) => HitTest.At(box.ToScreen(box.Rect.Center))?.Node;

    Gesture Of(int pointer)
    {
        foreach (var gesture in gestures)
            if (gesture.Pointer == pointer) return gesture;
        var added = new Gesture(pointer, this);
        gestures.Add(added);
        return added;
    }
}
