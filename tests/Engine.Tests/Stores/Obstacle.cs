using System.Runtime.ExceptionServices;

namespace LudoMivel.Engine.Tests;

/// <summary>Goes out of the way as soon as this thread has failed on it, however slow the machine is.</summary>
sealed class Obstacle : IDisposable
{
    readonly int thread = Environment.CurrentManagedThreadId;
    Action? remove;

    public Obstacle(Action remove)
    {
        this.remove = remove;
        AppDomain.CurrentDomain.FirstChanceException += Failed;
    }

    public void Dispose() => AppDomain.CurrentDomain.FirstChanceException -= Failed;

    void Failed(object? sender, FirstChanceExceptionEventArgs failure)
    {
        if (Environment.CurrentManagedThreadId != thread) return;
        remove?.Invoke();
        remove = null;
    }
}
