using LudoMivel.Engine;
using LudoMivel.Game;
using LudoMivel.Operator;

namespace LudoMivel.Desktop;

/// <summary>Opens the app in its window, with the operator of this machine behind it.</summary>
static class Player
{
    public static int Play(Options options)
    {
        if (options.Link is { } link && RunningApps.OfThisUser.HandOver(options.Data, link)) return 0;
        var folder = options.Data ?? new AppOptions().DataFolder;
        using var running = RunningApps.OfThisUser.Start(folder);
        if (running is null)
        {
            Console.Error.WriteLine($"The app already runs with the data in {folder}. Another player needs another --data folder.");
            return 1;
        }

        var backend = SharedOperator.JoinAsync(new OperatorOptions { DataFolder = OperatorOptions.UserFolder }).GetAwaiter().GetResult();
        var hosts = new HostMap();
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
                action => App.MainThread.Post(action), () => window?.AskForAttention()),
        });
        using (window = new PhoneWindow("LudoMivel", options.Size.Width, options.Size.Height, options.Software))
        {
            App.Scenes.Register(SceneList.All);
            App.Start(LoadMoments.None, options.Scene ?? SceneList.First);
            window.Run();
        }
        Task.Run(() => backend.DisposeAsync().AsTask()).Wait();
        return 0;
    }
}
