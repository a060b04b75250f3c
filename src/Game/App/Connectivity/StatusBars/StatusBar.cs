namespace LudoMivel.Game;

/// <summary>A phone's status strip, refreshed at a steady pace. Every part may be missing.</summary>
public abstract class StatusBar : Component
{
    double nextRefreshAt;

    public float RefreshSeconds { get; set; } = 2;

    protected virtual float LeastSeconds => 0;

    public void RefreshNow()
    {
        nextRefreshAt = App.Clock.RealTime + Math.Max(LeastSeconds, RefreshSeconds);
        Refresh();
    }

    protected abstract void Refresh();

    protected override void OnEnable() => RefreshNow();

    protected override void OnUpdate()
    {
        if (App.Clock.RealTime >= nextRefreshAt) RefreshNow();
    }
}
