/*
 * Checks that AwakeTime drops a jump of eight hours between two readings but keeps one of 4
 * seconds: 1 + 4 + 1 = 6.
 */
namespace LudoMivel.Engine.Tests;

public class AwakeTimeTests
{
    [Fact]
    public void A_machines_sleep_is_left_out_and_a_hitch_is_not()
    {
        var machine = new Machine();
        var time = new AwakeTime(machine);
        var start = time.GetTimestamp();
        foreach (var seconds in (int[])[1, 4, 28_800, 1])
        {
            machine.Seconds += seconds;
            // Read after each jump, so that every gap is met on its own.
            time.GetTimestamp();
        }
        Assert.Equal(6, time.GetElapsedTime(start).TotalSeconds);
    }

    sealed class Machine : TimeProvider
    {
        public long Seconds { get; set; }

        /// <summary>
        /// One timestamp is one second.
        /// </summary>
        public override long TimestampFrequency => 1;

        public override long GetTimestamp() => Seconds;
    }
}
