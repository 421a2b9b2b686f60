using System.Net;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Oravine.StandIn;

/// <summary>Plays every server that the game knows, on this computer alone. What it learns is gone when it closes.</summary>
public sealed class StandInServer : IDisposable
{
    private const int MostBytes = 100 << 20;

    private readonly CancellationTokenSource closing = new();
    private readonly WebApplication app;
    private readonly DateTime yesterday;

    /// <param name="port">0 takes a free one.</param>
    /// <param name="utcNow">For a game whose clock is moved.</param>
    public StandInServer(int port = 0, Func<DateTime>? utcNow = null)
    {
        var now = utcNow ?? (() => DateTime.UtcNow);
        yesterday = now().AddDays(-1); // which is still today in some places
        Support = new SupportDesk(now);
        Mails = new Mailbox(now);
        Faults = new Faults(closing.Token);
        Accounts = new Accounts(RealNames);
        Bridge = new Bridge(Accounts);

        app = Build(port);
        app.Use(Explain);
        app.Use(Received.Note);
        app.Use(Faults.Answer);
        app.UseRouting();

        app.MapGet("/AppSupport/timestamp.php", () => $"{(long)(now() - DateTime.UnixEpoch).TotalSeconds}");
        Support.Map(app);
        Strings.Map(app);
        Events.Map(app);
        Shop.Map(app);
        Bridge.Map(app);

        var signed = new SignedRequests(app, SigningKey);
        Accounts.Map(signed);
        Archives.Map(signed);
        Mails.Map(signed);
        RealNames.Map(app);
        new CloudGameData(Accounts, Archives).Map(app);

        new StaffPages(this).Map(app);
        app.MapGet("/pages/{name}", (string name) => Html.Page(name, "<p>The game has led here.</p>"));

        Task.Run(() => app.StartAsync()).GetAwaiter().GetResult();
        Address = new Uri(app.Urls.Single());
    }

    public Uri Address { get; }

    public ReceivedRequests Received { get; } = new();
    public Faults Faults { get; }

    public SupportDesk Support { get; }
    public RemoteStrings Strings { get; } = new();
    public PlayedEvents Events { get; } = new();
    public Shop Shop { get; } = new();
    public Bridge Bridge { get; }

    /// <summary>Signs the questions to the publisher's account, archive, mail and item log.</summary>
    public string SigningKey { get; } = Secret.New();

    public Accounts Accounts { get; }
    public Archives Archives { get; } = new();
    public Mailbox Mails { get; }
    public RealNameService RealNames { get; } = new();

    /// <summary>What the game reads as "services.txt".</summary>
    public string Settings => $"""
        server = {Address}
        track_id = 1
        lanternis_enabled = true
        bridge = {Address}bridge/
        holiday_packs = {yesterday:yyyy-MM-dd} {yesterday.AddDays(8):yyyy-MM-dd}
        gift_packs = {yesterday:yyyy-MM-dd} {yesterday.AddDays(18):yyyy-MM-dd}
        shop = {Address}shop/
        shop_token = {Shop.Token}
        shop_featured = {Merchandise.Featured}
        store_page = {Address}pages/store
        publisher_page = {Address}pages/publisher
        game_page = {Address}pages/game
        community_page = {Address}pages/community
        encyclopedia_page = {Address}pages/encyclopedia
        fan_encyclopedia_page = {Address}pages/fan-encyclopedia
        account_server = {Address}
        archive_server = {Address}
        mail_server = {Address}
        item_log_server = {Address}
        game_data_server = {Address}
        signing_key = {SigningKey}
        real_name_server = {Address}
        real_name_app_id = {RealNames.AppID}
        real_name_biz_id = {RealNames.BizID}
        real_name_secret_key = {RealNames.SecretKey}

        """;

    public void Dispose()
    {
        closing.Cancel();
        Task.Run(async () => await app.DisposeAsync()).GetAwaiter().GetResult();
        closing.Dispose();
    }

    /// <summary>What goes wrong here unasked is told to whoever asked.</summary>
    private static async Task Explain(HttpContext context, RequestDelegate next)
    {
        try
        {
            await next(context);
        }
        catch (Exception error) when (!context.Response.HasStarted && error is not OperationCanceledException)
        {
            context.Response.StatusCode = error is BadHttpRequestException wrong ? wrong.StatusCode : StatusCodes.Status500InternalServerError;
            await context.Response.WriteAsync($"{error}");
        }
    }

    private static WebApplication Build(int port)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(IPAddress.Loopback, port);
            kestrel.Limits.MaxRequestBodySize = MostBytes;
        });
        builder.Services.AddSingleton<IHostLifetime, Unbound>();
        builder.Services.AddRoutingCore().Configure<FormOptions>(form => form.ValueLengthLimit = MostBytes);
        return builder.Build();
    }

    /// <summary>The program around the server decides when it ends; the usual lifetime would catch the signals that end programs.</summary>
    private sealed class Unbound : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancel) => Task.CompletedTask;
        public Task StopAsync(CancellationToken cancel) => Task.CompletedTask;
    }
}
