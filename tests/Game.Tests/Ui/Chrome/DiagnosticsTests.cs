namespace LudoMivel.Game.Tests.UiArea;

public sealed class DiagnosticsTests : IDisposable
{
    readonly TestApp app = new();

    static CrashReportsStandIn Crashes => (CrashReportsStandIn)App.Device.Crashes;

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_broken_service_harms_nobody_and_is_tried_again_once_sign_in_is_ready()
    {
        Crashes.IsBroken = true;
        LudoMivelCrashReporter.LogNonFatal("first", "lost");
        Crashes.IsBroken = false;
        // The service works again here, yet this report is lost too, since the failure above holds
        // until initialization is scheduled.
        LudoMivelCrashReporter.LogNonFatal("second", "lost");
        LudoMivelCrashReporter.ScheduleInitializeAfterHostedAuthReady(null);
        // A blank name falls back to "nonfatal", and the 250 characters are cut to 200.
        LudoMivelCrashReporter.LogNonFatal(" ", new string('x', 250));
        // With the service broken once more, LogException must neither throw nor change the list
        // of reports.
        Crashes.IsBroken = true;
        LudoMivelCrashReporter.LogException(new InvalidOperationException());
        Assert.Equal(["nonfatal: " + new string('x', 200)], Crashes.Reports);
        Assert.Equal(("LudoMivel", "1"), (Crashes.Keys["app"], Crashes.Keys["nonfatal"]));
    }

    /// <summary>
    /// Null means that nothing has been bound yet. With 2799 MB binding comes after the first wait
    /// and without fatal reports; 2800 binds early with them, and so does 0.
    /// </summary>
    [Theory]
    [InlineData(2799, null, false), InlineData(2800, true, true), InlineData(0, true, true)]
    public void A_weak_device_binds_late_and_without_fatal_reports(int memory, bool? soon, bool late)
    {
        ((HardwareStandIn)App.Device.Hardware).MemoryMegabytes = memory;
        LudoMivelCrashReporter.ScheduleInitializeAfterHostedAuthReady(new Node("Host").Add<FadeGroup>());
        Hand.Wait(1);
        Assert.Equal(soon, Crashes.UncaughtAreFatal);
        Hand.Wait(2);
        Assert.Equal(late, Crashes.UncaughtAreFatal);
    }

    [Fact]
    public void The_crash_log_keeps_reports_with_their_keys_and_does_not_grow_for_ever()
    {
        var (log, file) = (new DesktopCrashReports(app.Folder), Path.Combine(app.Folder, "crashes.log"));
        log.SetKey("version", "1.2");
        // This entry is big enough that the next report pushes it out, while the key set before
        // both is still written with the newest.
        log.Report(new string('x', 300_000));
        log.Report("newest");
        Assert.Matches("^\\S+ newest\\s+version=1.2\\s+$", File.ReadAllText(file));
    }

    /// <summary>
    /// A wide cover is listed whatever its alpha, but only alpha 0 costs it its hits; 0.05 keeps
    /// them. At 200 wide it is not even listed.
    /// </summary>
    [Theory]
    [InlineData("ModalDim", 1080, 0, true, false), InlineData("SettingsPanel", 1080, 1, true, true)]
    [InlineData("Sheet", 1080, 0.05f, true, true), InlineData("ModalDim", 200, 0, false, true)]
    public void The_scanner_lists_suspects_and_switches_off_only_invisible_ones(
        string name, float width, float alpha, bool listed, bool takesHits)
    {
        var canvas = new Node("Canvas").Carrying<Canvas>();
        canvas.Centred("Below", 100, 100).Tappable();
        var cover = canvas.Centred(name, width, 1900).Tint(Color.Black.WithAlpha(alpha), takesHits: true);
        canvas.Add<LudoMivelUiClickBlockerScanner>(scanner =>
            scanner.AutoDisableInvisibleFullScreenBlockers = scanner.LogUiRayHitsOnClick = true);
        app.Step(2);
        Assert.Equal((listed, takesHits), (app.Log.Has(LogLevel.Warning, "blocker? Canvas/" + name), cover.TakesHits));

        Hand.TapAt(App.Screen.Size / 2);
        // Below stands second in the list of hits while the cover still takes them, and first once
        // the cover is switched off.
        Assert.True(app.Log.Has(LogLevel.Info, $"{(takesHits ? 2 : 1)}. Canvas/Below | graphic=Picture"));
    }
}
