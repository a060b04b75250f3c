using System.Runtime;
using LudoMivel.Game;

namespace LudoMivel.Desktop.Tests;

public class WarmUpTests
{
    /// <summary>A method that cannot be compiled would end the program from its own thread.</summary>
    [Fact]
    public void The_whole_live_app_compiles_ahead_and_nothing_is_left_for_a_first_tap()
    {
        WarmUp.Compile().Join();
        var before = JitInfo.GetCompiledMethodCount(currentThread: true);
        LudoMivelCurrencyFormatter.Prefix("D", "GMD");
        Assert.Equal(before, JitInfo.GetCompiledMethodCount(currentThread: true));
    }
}
