/*
 * Trades costs for rewards under a named formula; rewards are granted only once Pay has taken all
 * the costs.
 */
namespace Game;

/// <content>What the scripts of the forge trade.</content>
public static partial class DataAPI
{
    public static KestRequest? Forge_Create(string formula, List<IConsume> costs, List<IReward> rewards) => Queue("forge.create", body =>
    {
        body.Add("formula", formula);
        return Pay(costs, "Forge", body) && Grant(rewards, body);
    }, Refusal.NoRequest);
}
