/*
 * Checks the relay that calls methods on a target component by name when its button is clicked.
 * Relay builds a button carrying a Called component and points the relay at it; Called notes every
 * call in a list, which the tests compare after tapping. The methods are private on purpose of the
 * lookup, and names, argument kinds and values all arrive as scene data.
 */
using System.Collections;
using static LudoMivel.Game.ArgumentKind;

namespace LudoMivel.Game.Tests.UiArea;

public sealed class DirectRelayTests : PanelKitTest
{
    class Elder : Component
    {
        public List<string> Calls { get; } = [];

        /// <summary>
        /// Reflection on a derived type does not list the private methods of its base, so finding
        /// this one takes a walk up the base types.
        /// </summary>
        void Inherited() => Calls.Add("inherited");
    }

    sealed class Called : Elder
    {
        void Plain() => Calls.Add("plain");

        void Fails() => throw new InvalidOperationException("broken");

        /// <summary>
        /// Clicks the same button from within a click. The expected calls hold plain only once, so
        /// the nested click must be ignored; otherwise it would recurse.
        /// </summary>
        void Again() => Get<Button>()!.Clicked.Raise();

        void Number(byte? value) => Calls.Add($"number {value}");

        void Day(DayOfWeek day) => Calls.Add($"{day}");

        void Either(bool flag) => Calls.Add($"flag {flag}");

        void Either(string text) => Calls.Add($"text {text}");

        /// <summary>
        /// Writes its entry only if the returned enumerator is run as a coroutine and not merely
        /// created.
        /// </summary>
        IEnumerator Later()
        {
            yield return null;
            Calls.Add("later");
        }
    }

    /// <summary>
    /// A null in the last column means that the binding is invalid and nothing is called: 300 does
    /// not fit a byte, and one unknown name keeps Plain from running too. The argument's kind
    /// chooses between the overloads of Either. A method that throws leaves the binding valid but
    /// ends the chain, so Inherited is not reached.
    /// </summary>
    [Theory]
    [InlineData("Number", Integer, " 12", "number 12")]
    [InlineData("Number", Float, "12.5", "number 12")]
    [InlineData("Number", Integer, "300", null)]
    [InlineData("Number", ArgumentKind.String, "12", null)]
    [InlineData("Day", ArgumentKind.String, "mONDAY", "Monday")]
    [InlineData("Day", Integer, "5", "Friday")]
    [InlineData("Either", ArgumentKind.Boolean, "TRUE", "flag True")]
    [InlineData("Either", ArgumentKind.Boolean, "yes", null)]
    [InlineData("Either", ArgumentKind.String, "yes", "text yes")]
    [InlineData("Plain;Inherited", Integer, "1", null)]
    [InlineData(" Plain; ;Again;Inherited;Later", null, null, "plain,inherited,later")]
    [InlineData("Plain;", null, null, null)]
    [InlineData("Plain;Unknown", null, null, null)]
    [InlineData("Plain;Fails;Inherited", null, null, "plain")]
    public void A_click_calls_what_the_scene_names(string method, ArgumentKind? kind, string? value, string? calls)
    {
        var (relay, called) = Relay(method, kind is null ? [] : [new(kind.Value, value)]);
        Hand.Tap(relay.Node);
        app.Step(2);
        Assert.Equal((calls is not null, calls ?? ""), (relay.HasValidBinding, string.Join(',', called.Calls)));
    }

    /// <summary>
    /// Three taps give three entries. The first listener is removed unheard, the second is heard
    /// alone because the suspended relay does not call its target, and after resuming, a scene
    /// listener on InvokeDirect must not produce a second plain.
    /// </summary>
    [Fact]
    public void It_strips_other_listeners_except_while_it_is_suspended()
    {
        var (relay, called) = Relay("Plain", []);
        relay.Button!.Clicked.Add(() => called.Calls.Add("stripped"));
        Hand.Tap(relay.Node);
        relay.SuspendDirectOwnership();
        relay.Button.Clicked.Add(() => called.Calls.Add("other"));
        Hand.Tap(relay.Node);
        relay.ResumeDirectOwnership();
        relay.Button.Clicked.AddInScene(relay, nameof(relay.InvokeDirect));
        Hand.Tap(relay.Node);
        Assert.Equal(["plain", "other", "plain"], called.Calls);
    }

    [Fact]
    public void A_missing_method_is_reported_once()
    {
        var (relay, _) = Relay("Unknown", []);
        Hand.Tap(relay.Node);
        Hand.Tap(relay.Node);
        Assert.EndsWith(".Unknown: matching target method was not found. Source: here",
            Assert.Single(Logged(LogLevel.Error)));
    }

    /// <summary>
    /// The relay is set up inside Add, so target and method name are there before its first frame.
    /// </summary>
    static (LudoMivelDirectButtonRelay, Called) Relay(string method, List<DirectArgument> arguments)
    {
        var called = Canvas().Centred("Go", 300, 100).Tappable().Node.Add<Called>();
        return (called.Node.Add<LudoMivelDirectButtonRelay>(relay =>
            (relay.Target, relay.MethodName, relay.Arguments, relay.BindingSource) =
                (called, method, arguments, "here")), called);
    }
}
