using System.Collections.Concurrent;
using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>
/// Plays a payment service, so that the payment panels can be tried: an order is settled on a web page, costs nothing and brings nothing.
/// </summary>
public sealed class TestCheckout
{
    public const string path = "checkout";

    private const int paid = 0;
    private const int failed = 1;

    private const string page = """
        <!doctype html><title>Test checkout</title><h1>Test checkout</h1><p>No money is paid here.
        <form method="post"><button formaction="?paid">Pay</button> <button formaction="?refused">Refuse</button></form>
        """;

    /// <summary>Each role has one order, its last.</summary>
    private readonly ConcurrentDictionary<string, Order> byRole = [];

    public void AddTo(GameEvents events, WebVerbs web)
    {
        events.On("alipay.order", Place);
        events.On("alipay.query", Query);
        web.Map(path, Serve);
    }

    private void Place(GameCall call)
    {
        var order = byRole[call.role.id] = new Order();
        call.answer.Add("orderId", order.id);
        call.answer.Add("page", $"/{path}/{order.id}");
    }

    private void Query(GameCall call)
    {
        var order = byRole.GetValueOrDefault(call.role.id);
        // An order that isn't known, as after a restart, can never be paid.
        var status = order?.id == call.body.Text("orderId") ? order.status : failed;
        if (status is not null) call.answer.Add("status", status.Value);
    }

    private Task Serve(HttpContext context)
    {
        var order = byRole.Values.FirstOrDefault(order => context.Request.Path == $"/{path}/{order.id}");
        if (order is null) return WebVerbs.NotFound(context);
        if (HttpMethods.IsPost(context.Request.Method)) order.status ??= context.Request.Query.ContainsKey("paid") ? paid : failed;
        context.Response.ContentType = "text/html";
        return context.Response.WriteAsync(order.status is null ? page : "<!doctype html><p>Done. You can go back to the game.");
    }

    private sealed class Order
    {
        public string id { get; } = Tokens.NewId();

        /// <summary>Null until the player has chosen on the page.</summary>
        public int? status { get; set; }
    }
}
