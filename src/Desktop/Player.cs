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

        using var backend = new BackendChoice(options.Backend, options.Port);
        var hosts = backend.CarryHosts();
        using var transport = new NetworkTransport(hosts);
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
            if (backend.Connect() is { } trouble) return Fail($"The operator cannot start. {trouble}");
            if (options.Player is { } name && NamedPlayer.SignIn(name, backend.Address, transport) is { } why)
                return Fail($"{name} cannot be signed in. {why}");
            if (options.Play is { } mode) PlayAtOnce.Ask(mode, options.Fee);
            App.Device.Links.Arrived += _ => window.ComeForward();
            App.Scenes.Register(SceneList.All);
            if (options.Scene is not null) App.Scenes.Register(GalleryList.All);
            App.Start(LoadHooks.All, options.FirstScene);
            window.Run();
        }
        return 0;
    }

    static int Fail(string why)
    {
        Console.Error.WriteLine(why);
        return 1;
    }
}
