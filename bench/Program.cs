using LudoMivel.Bench;

Case[] cases =
[
    .. TreeCases.All,
    .. FrameCases.All,
    new("looks", LooksBench.Run),
    new("scene", SceneBench.Run),
    new("practice", PracticeSearch.Run),
    new("start", StartBench.Run),
];

switch (args)
{
    case ["rooms"]: await RoomsBench.Run(); break;
    case ["rooms", "relay"]: await RoomsBench.HostRelay(); break;
    case ["frames", var scene]: FrameCases.Scene(scene, scene); break;
    case var names when names.All(name => cases.Any(known => known.Name == name)):
        foreach (var chosen in cases.Where(known => names is [] || names.Contains(known.Name))) chosen.Run();
        break;
    default:
        Console.WriteLine($"Usage: bench [rooms | frames SCENE | {string.Join(" ", cases.Select(c => c.Name))}]");
        break;
}
