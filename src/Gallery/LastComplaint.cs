namespace LudoMivel.Gallery;

/// <summary>Writes the log's last warning or error into its label, for what tells nobody else.</summary>
sealed class LastComplaint : Component
{
    volatile string last = "";

    /// <summary>Most of them say all in the first.</summary>
    public int MostLines { get; set; } = 1;

    protected override void OnEnable() => Log.Written += Hear;

    protected override void OnDisable() => Log.Written -= Hear;

    protected override void OnUpdate() => Get<Label>()!.Text = last;

    void Hear(LogLine line)
    {
        if (line.Level != LogLevel.Info) last = string.Join('\n', line.Text.Split('\n').Take(MostLines));
    }
}
