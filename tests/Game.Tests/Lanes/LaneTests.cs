/*
 * Checks that the test, the game and the operator are all loaded in one context, and that it is
 * not the default one.
 */
using System.Runtime.Loader;

namespace LudoMivel.Game.Tests;

public sealed class LaneTests
{
    [Theory]
    [InlineData(typeof(App))]
    [InlineData(typeof(AuthService))]
    [InlineData(typeof(Operator.OperatorHost))]
    public void A_test_has_the_statics_of_its_own_lane(Type type)
    {
        // Statics exist once per loaded assembly, so sharing a context means sharing them.
        var lane = AssemblyLoadContext.GetLoadContext(GetType().Assembly);
        Assert.NotSame(AssemblyLoadContext.Default, lane);
        Assert.Same(lane, AssemblyLoadContext.GetLoadContext(type.Assembly));
    }
}
