using LudoMivel.Bench;

switch (args)
{
    case ["rooms"]: await RoomsBench.Run(); break;
    case ["rooms", "relay"]: await RoomsBench.HostRelay(); break;
    default: Console.WriteLine("Usage: bench rooms"); break;
}
