/*
 * Sweeps the relay every half second until the host stops.
 */
using Microsoft.Extensions.Hosting;

namespace LudoMivel.Rooms;

/// <summary>Keeps the relay tidy while its host runs.</summary>
sealed class RelaySweeper(Relay relay, TimeProvider time) : BackgroundService
{
    protected override async Task ExecuteAsync(CancellationToken stopping)
    {
        using var timer = new PeriodicTimer(TimeSpan.FromSeconds(0.5), time);
        // Disposing the timer makes the wait return false, so the loop ends without a cancellation
        // exception.
        using var end = stopping.Register(timer.Dispose);
        while (await timer.WaitForNextTickAsync(CancellationToken.None)) relay.Sweep();
    }
}
