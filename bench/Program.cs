using LudoMivel.Bench;

switch (args)
{
    case ["practice"]: PracticeSearch.Run(); break;
    case ["rooms"]: await RoomsBench.Run(); break;
    case ["rooms", "relay"]: await RoomsBench.HostRelay(); break;
    default: Console.WriteLine("Usage: bench practice | rooms"); break;
}
