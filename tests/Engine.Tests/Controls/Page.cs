/*
 * Runs a test app with a square screen and a scene that holds a canvas with a hit tester and an
 * input router, so that simulated input can reach controls. Tests add areas below Root and must
 * dispose the page to end the app.
 */
using System.Numerics;

namespace LudoMivel.Engine.Tests.Controls;

/// <summary>A page of 1000 × 1000 units to put controls on, counted from the lower left.</summary>
public sealed class Page : IDisposable
{
    readonly TestApp app = new();

    public Page()
    {
        App.Screen.Size = new Vector2(1000);
        Root = TestApp.Show(_ =>
        {
            new Node("Page").Add<Canvas>().Node.Add<HitTester>();
            new Node("Router").Add<InputRouter>();
        });
    }

    public Node Root { get; }

    public LogRecorder Log => app.Log;

    public static Node Area(Node parent, string name, float x, float y, float width, float height)
    {
        var node = new Node(name, parent);
        // Anchored at the parent's lower left corner: x = 100 with a width of 300 spans 100 to
        // 400.
        node.Box.At(Vector2.Zero, new Vector2(x, y), new Vector2(width, height));
        node.Add<Picture>();
        return node;
    }

    public Node Area(string name, float x, float y, float width, float height) => Area(Root, name, x, y, width, height);

    public void Dispose() => app.Dispose();
}
