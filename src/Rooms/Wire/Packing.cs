using MessagePack;
using MessagePack.Resolvers;

namespace LudoMivel.Rooms.Wire;

/// <summary>How messages and arguments are packed.</summary>
static class Packing
{
    /// <summary>For the arguments of remote calls: any plain type of the caller's.</summary>
    public static readonly MessagePackSerializerOptions Arguments = MessagePackSerializerOptions.Standard
        .WithResolver(ContractlessStandardResolverAllowPrivate.Instance)
        .WithSecurity(MessagePackSecurity.UntrustedData);

    /// <summary>For our own messages.</summary>
    public static readonly MessagePackSerializerOptions Messages = MessagePackSerializerOptions.Standard
        .WithSecurity(MessagePackSecurity.UntrustedData);
}
