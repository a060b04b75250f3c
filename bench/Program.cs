using LudoMivel.Bench;

Case[] cases =
[
    .. TreeCases.All,
    .. FrameCases.All,
    new("looks", LooksBench.Run),
    new("scene", SceneBench.Run),
    new("screens", () => ScreenFrames.Run([])),
    Case.Alone("taps"),
    Case.Alone("memory"),
    new("practice", PracticeSearch.Run),
    new("start", () => StartBench.Run()),
    // On threads of their own: the cases above have left an app to this one.
    new("wallet", () => Task.Run(WalletBench.Run).Wait()),
    new("duels", () => Task.Run(DuelsBench.Run).Wait()),
];

switch (args)
{
    case ["rooms"]: await RoomsBench.Run(); break;
    case ["rooms", "relay"]: await RoomsBench.HostRelay(); break;
    case ["duels", "operator", var folder, var port]: await DuelsBench.HostOperator(folder, int.Parse(port)); break;
    case ["start", var program] when File.Exists(program): StartBench.Run(program); break;
    case ["taps", Case.Here]: HomeTaps.Run(); break;
    case ["memory", Case.Here]: LongVisit.Run(); break;
    case ["screens", _, ..]: ScreenFrames.Run(args[1..]); break;
    case ["frames", var scene]: FrameCases.Scene(scene, scene); break;
    case var names when names.All(name => cases.Any(known => known.Name == name)):
        foreach (var chosen in cases.Where(known => names is [] || names.Contains(known.Name))) chosen.Run();
        break;
    default:
        Console.WriteLine("Usage: bench [CASE... | screens WORD... | frames SCENE | start PROGRAM.dll | rooms]");
        Console.WriteLine($"Cases: {string.Join(" ", cases.Select(known => known.Name))}");
        break;
}
