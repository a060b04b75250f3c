using LudoMivel.Engine;
using LudoMivel.Game;
using LudoMivel.Operator;

namespace LudoMivel.Desktop;

/// <summary>Opens the app in its window, with the operator of this machine behind it.</summary>
static class Player
{
    static readonly Uri OperatorAddress = new($"http://127.0.0.1:{OperatorOptions.DefaultPort}/");

    public static int Play(Options options)
    {
        if (options.Link is { } link && RunningApps.OfThisUser.HandOver(options.Data, link)) return 0;
        var folder = options.Data ?? new AppOptions().DataFolder;
        using var running = RunningApps.OfThisUser.Start(folder);
        if (running is null)
        {
            Console.Error.WriteLine($"The app already runs with {folder}; another player needs another --data.");
            return 1;
        }

        // The operator starts while the window opens; off this thread, since the app's frames are not running yet.
        var shared = new OperatorOptions { DataFolder = OperatorOptions.UserFolder };
        var joining = Task.Run(() => SharedOperator.JoinAsync(shared));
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
            Device = DesktopDevice.Make(running, folder, options.Link, OperatorAddress, hosts, clock,
                action => App.MainThread.Post(action), () => window?.AskForAttention()),
        });
        using (window = new PhoneWindow("LudoMivel", options))
        {
            LudoMivelBackendConfig.Load().baseUrl = joining.Result.Address.ToString();
            App.Scenes.Register(SceneList.All);
            App.Start(LoadHooks.All, options.Scene ?? SceneList.First);
            window.Run();
        }
        Task.Run(() => joining.Result.DisposeAsync().AsTask()).Wait();
        return 0;
    }
}
