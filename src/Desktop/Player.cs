using LudoMivel.Engine;
using LudoMivel.Gallery;
using LudoMivel.Game;

namespace LudoMivel.Desktop;

/// <summary>Opens the app in its window, with a backend behind it.</summary>
static class Player
{
    public static int Play(Options options)
    {
        var data = options.Data ?? (options.Player is null ? null : NamedPlayer.FolderOf(options.Player));
        if (options.Link is { } link && RunningApps.OfThisUser.HandOver(data, link)) return 0;
        var folder = data ?? new AppOptions().DataFolder;
        using var running = RunningApps.OfThisUser.Start(folder);
        if (running is null) return Fail($"The app already runs with {folder}; choose another --player or --data.");
        StartProfile.Begin(folder);
        WarmUp.Read();

        using var backend = new BackendChoice(options.Backend, options.Port);
        if (options.Player is not null) backend.Start();
        var hosts = backend.CarryHosts();
        using var transport = new NetworkTransport(hosts) { Ready = backend.Ready };
        var clock = Clock.Real();
        PhoneWindow? window = null;
        App.Begin(new AppOptions
        {
            Clock = clock,
            DataFolder = folder,
            Transport = transport,
            SoundOutput = SpeakerOutput.Open(),
            Device = DesktopDevice.Make(running, folder, options.Link, backend.Address, hosts, clock,
                action => App.MainThread.Post(action), () => window?.AskForAttention()) with
            {
                InstallReferrer = new GivenInstallReferrer(options.Referrer),
            },
        });
        var title = options.Player is null ? "LudoMivel" : $"LudoMivel - {options.Player}";
        using (window = new PhoneWindow(title, options))
        {
            backend.Connect();
            if (options.Player is { } name && (backend.Await() ?? SignIn(name)) is { } why) return Fail(why);
            if (options.Play is { } mode) PlayAtOnce.Ask(mode, options.Fee);
            App.Device.Links.Arrived += _ => window.ComeForward();
            App.Scenes.Register(SceneList.All);
            if (options.Scene is not null) App.Scenes.Register(GalleryList.All);
            App.Start(LoadHooks.All, options.FirstScene);
            // The operator starts behind the splash: beside it, it would hold up the first picture.
            window.Frame();
            backend.Start();
            backend.Ready.ContinueWith(_ => App.MainThread.Post(() => App.Frame.WantsToQuit = true),
                TaskContinuationOptions.OnlyOnFaulted);
            window.Run();
        }
        return backend.Await() is { } trouble ? Fail(trouble) : 0;

        string? SignIn(string name) => NamedPlayer.SignIn(name, backend.Address, transport) is { } why
            ? $"{name} cannot be signed in. {why}"
            : null;
    }

    static int Fail(string why)
    {
        Console.Error.WriteLine(why);
        return 1;
    }
}
