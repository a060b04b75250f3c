namespace LudoMivel.Engine;

/// <summary>Random ids made once. They name the device to the backend and say nothing about it.</summary>
public interface IDeviceIds
{
    string Device { get; }
    string Install { get; }
}
