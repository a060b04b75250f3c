namespace LudoMivel.Game;

/// <summary>One handler before drawing for the hundreds of components that hold a look.</summary>
public static class BeforeDrawPass
{
    static readonly PerRun<List<IBeforeDraw>> Members = new(() =>
    {
        App.Frame.BeforeDraw += Go;
        return [];
    });

    public static void Join(IBeforeDraw member) => Members.Value.Add(member);

    public static void Leave(IBeforeDraw member) => Members.Value.Remove(member);

    static void Go()
    {
        var members = Members.Value;
        for (var i = 0; i < members.Count; i++) members[i].BeforeDraw();
    }
}
