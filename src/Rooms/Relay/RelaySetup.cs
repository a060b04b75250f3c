/*
 * Registers the relay's services and maps its hub. AddRooms must have run before MapRooms, which
 * takes the relay from the services at once. The mapped endpoints are wrapped so that each request
 * first asks the relay whether its transport is switched off.
 */
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.DependencyInjection.Extensions;

namespace LudoMivel.Rooms;

/// <summary>
/// Hosts a relay in a web program: <c>services.AddRooms(ticketKey)</c> and <c>app.MapRooms()</c>. Tickets come from the
/// <see cref="TicketSigner"/> in the services, the switches are on <see cref="Relay"/>.
/// </summary>
public static class RelaySetup
{
    public const string DefaultPath = "/rooms";

    public static IServiceCollection AddRooms(this IServiceCollection services, byte[] ticketKey,
        RelayLimits? limits = null)
    {
        limits ??= new RelayLimits();
        // Keeps a clock that the host has registered earlier.
        services.TryAddSingleton(TimeProvider.System);
        services.AddSingleton(limits);
        services.AddSingleton(host => new TicketSigner(ticketKey, host.GetRequiredService<TimeProvider>()));
        services.AddSingleton<Relay>();
        services.AddHostedService<RelaySweeper>();
        services.AddSignalR().AddMessagePackProtocol().AddHubOptions<RoomHub>(options =>
        {
            options.MaximumReceiveMessageSize = limits.MessageBytes;
            // A client that has been quiet for 8 seconds counts as disconnected, which makes its
            // member leave the room.
            options.KeepAliveInterval = TimeSpan.FromSeconds(2);
            options.ClientTimeoutInterval = TimeSpan.FromSeconds(8);
        });
        return services;
    }

    public static IEndpointConventionBuilder MapRooms(this IEndpointRouteBuilder app, string path = DefaultPath)
    {
        var relay = app.ServiceProvider.GetRequiredService<Relay>();
        var hub = app.MapHub<RoomHub>(path);
        // Runs after the other conventions, so it wraps the finished delegate. The switch is read
        // per request and can change while the host runs.
        hub.Finally(endpoint =>
        {
            var next = endpoint.RequestDelegate!;
            endpoint.RequestDelegate = context =>
            {
                if (!relay.IsRefused(context.Request.Query[RelayNetwork.TransportField].ToString()))
                    return next(context);
                context.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
                return Task.CompletedTask;
            };
        });
        return hub;
    }
}
