/*
 * Gives the look tests one way to open a scene and drive a pointer over it. Open registers a
 * scene, starts the app with all load hooks and steps it before handing back the canvas;
 * OpenButton does the same around a single button. Hover, Hold, LetGo and Leave all go through Do,
 * which feeds the input in and lets frames pass, so an assertion after them sees the settled look.
 */
namespace LudoMivel.Game.Tests;

/// <summary>A canvas with all of the kit's passes running, and a mouse.</summary>
public abstract class LooksTest : IDisposable
{
    protected readonly TestApp app = new();

    protected Node Open(Action<Node> build, string scene = "Trial", string canvas = "TrialCanvas")
    {
        App.Scenes.Register(new SceneEntry(scene, _ =>
        {
            Stage.Input();
            build(Stage.Canvas(canvas));
        }));
        App.Start(LoadHooks.All, scene);
        app.Step(4);
        return Find.Any(canvas)!;
    }

    protected Button OpenButton(Action<Node>? dress = null,
        string name = "Card", string text = "1", string face = "#445")
    {
        // Assigned inside the scene's builder, which has run by the time Open returns.
        Button button = null!;
        Open(canvas =>
        {
            button = Plain(canvas, name, text, face);
            dress?.Invoke(button.Node);
        });
        return button;
    }

    protected static Button Plain(Node parent, string name, string text = "1", string face = "#445")
    {
        var node = parent.Centred(name, 400, 120);
        node.Tint(Color.Hex(face));
        node.Filled("Text").Write(text, 30, Font.Regular, Color.White);
        return node.Tappable();
    }

    /// <summary>
    /// Inactive labels count too, so a caption that a look has switched off is still found.
    /// </summary>
    protected static Label Caption(Component button) => button.Node.GetBelow<Label>(inactive: true)!;

    protected void Hover(Component over) => Do(RawInput.Move(over.Box.ScreenPosition));

    protected void Hold(Component over) => Do(RawInput.Press(over.Box.ScreenPosition));

    protected void LetGo(Component over) => Do(RawInput.Release(over.Box.ScreenPosition));

    protected void Leave() => Do(RawInput.Move(Vector2.One));

    protected static void Shows(string hex, Color color) => Assert.Equal(Color.Hex(hex).ToHex(), color.ToHex());

    public void Dispose()
    {
        app.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Runs 45 frames after the input, so that eased colours, offsets and scales have arrived
    /// before exact values are compared.
    /// </summary>
    void Do(in RawInput input)
    {
        App.Input.Hear(input);
        app.Step(45);
    }

    protected sealed class Owner : Component, IScreenOwner
    {
        public ScreenKind Screen { get; set; }

        public Font? Font { get; set; }

        public Font? FontFor(Label text) => Font;
    }
}
