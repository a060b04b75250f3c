/*
 * Records the callbacks of its components in one list shared by all instances, so that tests can
 * compare the order across components; Take hands over the notes as one text and empties the list.
 */
namespace LudoMivel.Engine.Tests;

/// <summary>Writes down what happens to it.</summary>
public class Noted : Component
{
    public static readonly List<string> Notes = [];
    public string Tag = "";
    public Node? Other;
    public List<Node> Others = [];

    protected override void OnWake() => Note("wake");
    protected override void OnEnable() => Note("enable");
    protected override void OnStart() => Note("start");
    protected override void OnUpdate() => Note("update");
    protected override void OnLateUpdate() => Note("late");
    protected override void OnDisable() => Note("disable");
    protected override void OnDestroy() => Note("destroy");

    void Note(string what) => Notes.Add($"{Tag} {what}");

    public static string Take()
    {
        var all = string.Join(", ", Notes);
        Notes.Clear();
        return all;
    }
}

/// <summary>
/// Lower orders are called first, so this goes ahead of a plain Noted.
/// </summary>
[Order(-10)]
public sealed class EarlyNoted : Noted;
