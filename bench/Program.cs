using LudoMivel.Bench;

switch (args)
{
    case []:
        ScreenBench.Run();
        SceneBench.Run();
        PracticeSearch.Run();
        StartBench.Run();
        break;
    case ["screen"]: ScreenBench.Run(); break;
    case ["scene"]: SceneBench.Run(); break;
    case ["practice"]: PracticeSearch.Run(); break;
    case ["start"]: StartBench.Run(); break;
    case ["wallet"]: await WalletBench.Run(); break;
    case ["rooms"]: await RoomsBench.Run(); break;
    case ["rooms", "relay"]: await RoomsBench.HostRelay(); break;
    default: Console.WriteLine("Usage: bench [screen | scene | practice | start | wallet | rooms]"); break;
}
