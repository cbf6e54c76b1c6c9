/*
 * Builds a list of game operations, each wrapped as a function that makes a request, for a caller
 * that picks and runs them. All calls the Add methods group by group, and they only store the
 * functions: targets and amounts are drawn from Whims when a move runs, from the state of the game
 * at that time. Most moves go through DataAPI, while Scripted collects several record-writing
 * steps into a single request body. The name of a move is its own source text.
 */
using System.Runtime.CompilerServices;
using static Game.DataAPI;
using static Game.QXWorldData;

namespace ClientTests;

/// <summary>Every operation of the game as a move of a walk. A move that finds nothing to act on gives no request.</summary>
internal sealed class Moves(Whims by)
{
    /// <summary>
    /// Filled by All and only ever added to, so a second call of All on the same instance would
    /// list each move twice.
    /// </summary>
    private readonly List<Move> all = [];

    /// <param name="text">Its source, which names the operation.</param>
    internal sealed record Move(Func<KestRequest?> make, string text);

    /// <summary>
    /// Draws anew at each reading, so two uses in one move can give two different parts. It is null
    /// while there are none, as is the case with the next three.
    /// </summary>
    private DataPart? part => by.Any(parts.all.Values);
    private DataCustomUnit? design => by.Any(customUnits.all.Values);
    private DataCruiseFleet? patrol => by.Any(cruiseFleets.fleets.OfType<DataCruiseFleet>());
    private DataMail? mail => by.Any(mails.list);
    private static DataP5v5Fleet team => p5v5Fleets.Get(1)!;
    /// <summary>
    /// Uses the game's network time and not the clock of the machine.
    /// </summary>
    private static DateTime now => KestNetworkTime.time;

    internal List<Move> All()
    {
        AddParts();
        AddUnits();
        AddDrivers();
        AddProgress();
        AddClaims();
        AddCruise();
        AddTeam();
        return all;
    }

    /// <summary>
    /// The compiler fills in text with the source of the argument, so callers leave it out.
    /// </summary>
    private void Add(Func<KestRequest?> make, [CallerArgumentExpression(nameof(make))] string text = "") => all.Add(new(make, text));

    /// <summary>
    /// Chooses the target when the move runs. If choose gives null, make is not called and the move
    /// gives null; otherwise make gets the very object that was chosen. Only the source of make
    /// becomes the text.
    /// </summary>
    private void Add<T>(Func<T?> choose, Func<T, KestRequest?> make, [CallerArgumentExpression(nameof(make))] string text = "") =>
        all.Add(new(() => choose() is { } chosen ? make(chosen) : null, text));

    /// <summary>Several steps in one request, as scripts write them.</summary>
    private static KestRequest Scripted(Action<Json> steps)
    {
        // The steps write their records into the same body, which goes out as one request once
        // they are all done.
        var body = GameClient.GenReqJson();
        steps(body);
        return GameClient.ANRequestManager.Add("mission.fastFight", body);
    }

    private List<DataPartList.PartLevelUp> PartSteps() => by.Some(parts.all.Values).ConvertAll(it => new DataPartList.PartLevelUp(it, 1));
    /// <summary>
    /// The two ships are drawn independently, so one request can raise the same ship twice.
    /// </summary>
    private List<DataGenericUnitList.UnitLevelUp> UnitSteps() => [new(by.Ship().name, 1), new(by.Ship().name, by.Below(2))];

    private void AddParts()
    {
        Add(() => part, it => Parts_LevelUp(it, by.Upto(2), by.Money()));
        Add(() => Parts_LevelUp(PartSteps(), by.Money()));
        Add(() => part, it => Parts_Sell(it, by.Income()));
        Add(() => Parts_Sell(by.Some(parts.all.Values), by.Income()));
        Add(() => part, it => Parts_Resolve(it, by.Rewards()));
        Add(() => Parts_Resolve(by.Some(parts.all.Values), by.Rewards()));
        Add(() => part, it => Parts_ResolveStarUpRQ(it, by.Money(), by.Reward()));
        // Only parts that have a star qualify here, unlike in the move above.
        Add(() => by.Any(parts.all.Values.Where(it => it.star > 0)), it => Parts_ResolveStarUpSQ(it, by.Money(), null));
        Add(() => part, it => Parts_StarUp(it, by.Costs()));
        Add(() => part, it => Parts_UserFlagSet(it, it.CalcUserFlag_Lock_Set(by.Upto(9))));
        Add(() => by.Any(inventories.all.Values), it => Inventoris_UserFlagSet(it, it.CalcUserFlag_Lock_Set()));
        // The affixes come from a freshly drawn part, which may differ from the one being recast.
        // The forced part! holds because the chosen part came from the same collection. AS_Recast
        // has to fill the record before the request takes it.
        Add(() => by.Any(parts.all.Values.Where(it => it.quality < 8)), it =>
        {
            var (record, isUp) = (new Json(), by.Coin());
            it.AS_Recast(record, part!.affixIds.Select(InfoAffix.Get).OfType<InfoAffix>().ToList(), isUp);
            return ForgeImmortality_Q10Recast(record, isUp, by.Rewards(), by.Costs());
        });
        // Tests records that depend on earlier ones in the same body: something may be used up
        // right after it was added, a part gets two stars one by one, and by a coin's decision it
        // is sold as well.
        Add(() => Scripted(body =>
        {
            inventories.AS_Add([new() { name = by.Word() }, new() { name = by.Word() }], markNew: true, body);
            // The forced value relies on the line before, which has just added two entries.
            inventories.AS_Cost(by.Any(inventories.all.Values)!, body, "Use");
            parts.AS_Add(new RewardPart().Init_Special("Gun").CreateData().dataPart!, body);
            var found = parts.all.Values.Last();
            parts.AS_StarUp(found, 1, body);
            parts.AS_StarUp(found, 1, body);
            if (by.Coin()) parts.AS_Cost(found, body, "Sell");
        }));
    }

    private void AddUnits()
    {
        Add(() => GenericUnits_LevelUp(by.Ship().name, by.Upto(2), by.Money()));
        Add(() => GenericUnits_LevelUp(UnitSteps(), by.Money()));
        Add(() => by.Any(units.allUnits.Where(it => !it.isUnlock)), it => GenericUnits_Unlock(it.name, by.Below(it.blueprint + 2)));
        Add(() => GenericUnits_TutorialSet(by.Any(units.allUnitNames)!));
        // The template hands out the parts that it needs along with the unit, and both go into the
        // same request.
        Add(() => CustomUnits_Add("Human_Mini", CustomUnitTemplateDefine.CreateUnit("Human_Mini", out var newParts)!, newParts!));
        Add(() => design, it => CustomUnits_Remove([it]));
        Add(() => design, it => CustomUnits_PushSub([Edited(it)]));
        Add(() => CustomUnits_PushScore([.. customUnits.all.Values]));
        Add(() => design, it => CustomUnits_ResetSPAdd(it, by.Coin() ? by.Amount() : null));
        Add(() => FleetSuggest_LevelUpAll(UnitSteps(), PartSteps(), by.Money()));
        Add(() => design, it => FleetSuggest_PartChange([new(part!, "001")], PartSteps(), [Edited(it)], by.Money()));
        // Changes the fleet in the game first and then pushes the result. Without any design the
        // id 0 is used.
        Add(() =>
        {
            fleetInUse.SetUnitInUse(by.Any(units.allUnitNames)!, by.Below(4));
            fleetInUse.SetCustomUnitInUse(design?.id ?? 0, by.Below(3));
            return FleetInUse_Push();
        });
    }

    /// <summary>
    /// Edits the game's own object in place and returns it, so the change is there before any
    /// request is made. Each of the three edits has its DP_Dirty call, and a further edit would
    /// need one as well.
    /// </summary>
    private DataCustomUnit Edited(DataCustomUnit unit)
    {
        unit.nickName = by.Word();
        unit.spAdds[by.Below(unit.spAdds.Length)]++;
        // A design without slots has nothing to remove, and there would be no valid index to draw.
        if (unit.slots.Count > 0) unit.slots.RemoveAt(by.Below(unit.slots.Count));
        unit.DP_DirtyName();
        unit.DP_DirtySpAdd();
        unit.DP_DirtySlot();
        return unit;
    }

    /// <summary>
    /// One driver slot of a unit as it was when the move looked: its index, the driver in it, if
    /// any, and whether its level is above 0.
    /// </summary>
    private sealed record Seat(string unit, int slot, DataDriver? pilot, bool isOpen);

    /// <summary>
    /// Returns a function and not a seat, so the units are searched again each time a move runs. A
    /// unit with the slot levels 1 and 0 gives an open seat 0 and a closed seat 1.
    /// </summary>
    private Func<Seat?> SeatThat(Func<Seat, bool> fits) => () => by.Any(units.allUnits
        .SelectMany(unit => unit.slotLevel.Select((level, slot) => new Seat(unit.name, slot, unit.GetDriverSlotInstall(slot), level > 0)))
        .Where(fits));

    private void AddDrivers()
    {
        // The three filters are what the moves below rely on: a slot is unlocked only while
        // closed, filled only when open, and it.pilot! is sound because "taken" demands a driver.
        var locked = SeatThat(it => !it.isOpen);
        var open = SeatThat(it => it.isOpen);
        var taken = SeatThat(it => it.pilot is not null);
        Add(locked, it => GenericUnits_DriverSlotUnlock(it.unit, it.slot, Blueprints(it), by.Money()));
        Add(locked, it => GenericUnits_DriverSlotUnlock(it.unit, it.slot, by.Amount()));
        // The seat need not be empty, so this can also meet a slot that already has a driver.
        Add(open, it => GenericUnits_DriverAddAndInstall(it.unit, it.slot, by.Pilot(), Blueprints(it), by.Money()));
        Add(open, it => GenericUnits_DriverAddAndInstall(it.unit, it.slot, by.Pilot(), by.Amount()));
        Add(taken, it => GenericUnits_DriverLevelUp(it.unit, it.pilot!, by.Upto(2), by.Amount()));
        // Hands over the present driver, so that the new one is made with regard to it.
        Add(taken, it => GenericUnits_DriverRecreate(it.unit, by.Pilot(it.pilot), Blueprints(it), by.Money()));
        Add(taken, it => GenericUnits_DriverRecreate(it.unit, by.Pilot(it.pilot), by.Amount()));
        Add(taken, it => GenericUnits_DriverUninstallAndRemove(it.unit, it.slot, it.pilot!, by.Money()));
        Add(taken, it => GenericUnits_DriverUninstallAndRemove(it.unit, it.slot, it.pilot!, by.Amount()));

        // Offers at most one blueprint and no more than the unit has: 0 stays 0, and 7 becomes 1.
        static int Blueprints(Seat seat) => Math.Min(units.Get(seat.unit)!.blueprint, 1);
    }

    private void AddProgress()
    {
        Add(() => PlayerBase_ExpAdd(by.Upto(99)));
        Add(() => PlayerBase_LevelUp(1, by.Below(9)));
        Add(() => PlayerInfo_FuelCost(by.Price(5)));
        Add(() => PlayerInfo_SuperFuelCost(by.Price(5), by.Costs()));
        Add(() => PlayerInfo_FuelAdd(by.Upto(30), by.Item()));
        // Adds exactly what is missing up to the maximum, for instance 18 when 12 of 30 are left,
        // and 0 when the fuel is full.
        Add(() => PlayerInfo_FuelRefresh(playerInfo.maxFuel - playerInfo.fuel, now));
        Add(() => PlayerStates_SetStrOne(by.State(), by.Word()));
        Add(() => PlayerStates_SetIntOne(by.State(), by.Below(3)));
        Add(() => PlayerStates_SetValueOne(by.State(), by.Word(), by.Below(3)));
        Add(() => PlayerStates_SetValueOne(by.StateSet()));
        Add(() => PlayerStates_SetValue(by.StateSet()));
        // The three sets are drawn separately, so the same state may occur more than once in one
        // request.
        Add(() => PlayerStates_SetValue([by.StateSet(), by.StateSet(), by.StateSet()]));
        // An empty list is a case of its own: a request without any counter to set.
        Add(() => MissionCounters_Set([]));
        Add(() => UserState_DialogAdd(by.Word()));
        Add(() => UserState_TutorialAdd(by.Word()));
        Add(() => TalentTech_Reset(by.Amount()));
        Add(() => Mission_FastFight("Mission", by.Upto(4), by.Below(2), "", by.Upto(3), by.Rewards(), by.Item(), by.Below(4), null));
        // The level rises in the game's own list first; the push then reports the whole change.
        Add(() =>
        {
            talentTech.LevelUpTech(by.Any(talentTech.techs)!.type);
            return TalentTech_Push();
        });
        Add(() => Scripted(MixGainsAndCosts));
    }

    /// <summary>
    /// Interleaves gains and costs over three rounds, so that later records start from values which
    /// earlier ones have changed. For fuel alone that writes three adds of 2 and three costs of 1
    /// into one body.
    /// </summary>
    private void MixGainsAndCosts(Json body)
    {
        for (var turn = 0; turn < 3; turn++)
        {
            by.Rewards().ForEach(reward => reward.AS_ApplyAdd(body));
            items.AS_Cost(by.Item(), body);
            playerInfo.AS_FuelAdd(2, body);
            playerInfo.AS_FuelCost(1, body);
            missionPass.AS_SetStar(by.Upto(9), by.Below(3), by.Upto(3), body);
            missionCounters.AS_Set(by.Upto(2), 1, body);
        }
        playerBase.AS_LevelUp(by.Below(2), 0, body);
        playerInfo.AS_DailyRefresh(body);
        playerInfo.AS_WeeklyRefresh(body);
        // The relic may well be missing, so report is switched off and the reset is left out in
        // that case.
        if (collections.Get("Relic.1", report: false) is { } relic) collections.AS_Reset(body, [relic], now.Date);
    }

    private void AddClaims()
    {
        Add(() => Account_MoneyToToken(by.Money(), new(PlayerItemName.MoneyToken, by.Upto(5))));
        Add(() => Account_TokenToMoney(by.Income(), by.Item()));
        Add(() => TopUp_VipLevelRewardClaim(by.Upto(4)));
        Add(() => Fund_LevelRewardClaim(by.Below(40), 1, by.Rewards()));
        Add(() => Fund_MissionRewardClaim(by.Below(40), 1, by.Rewards(), by.Coin()));
        Add(() => PlayerRenown_LevelRewardClaim(by.Upto(4), renowns.Get(1)!, by.Rewards()));
        Add(() => PlayerRenown_LevelAffixUnlock([.. renowns.all]));
        Add(() => Settlement_Collect(by.Income(), by.Coin()));
        // The product is made up on the spot with nothing but a price, so the purchase doesn't
        // depend on a shop list.
        Add(() => Shop_Buy(new InfoShopProduct { gameCost = by.Amount() }, by.Rewards()));
        Add(() => Forge_Create("Glass", by.Costs(), by.Rewards()));
        Add(() => Chest_Open("PartChest", by.Price(2), by.Rewards(), new(ConfigChestList.GetGoodLuck("Part")!)));
        Add(() => NewUserMailGift_Require(new()));
        // The answer is passed to FilData, which brings the fetched mails into the list from which
        // the mail moves choose.
        Add(() => Mail_Get().AddRspSucc(mails.FilData));
        Add(() => mail, it => Mail_Open(it));
        // Prefers a mail that can be claimed. If there is none it falls back to any mail, so
        // claims on mails with nothing to give are tried too, and only an empty list gives no
        // request.
        Add(() => mails.list.Find(it => it.canClaim) ?? mail, it => Mail_Claim(it));
        Add(() => mail, it => Mail_Delete(it));
        Add(() => Mail_ClaimAll());
        Add(() => Mail_DeleteAll());
        // Sends a random word as the key, so the walk has to cope with the server's answer to it.
        Add(() => CDKeyReward_Redeem(by.Word()));
        Add(() => ServerState_Get());
        Add(() => BattleCheck_Pull());
    }

    private void AddCruise()
    {
        // Fleets are numbered from 1, so the bound is FleetCount itself. The other moves here need
        // a fleet that exists already, and give no request until then.
        Add(() => CruiseFleets_Unlock(by.Upto(ConfigCruise._.FleetCount)));
        Add(() => patrol, it => CruiseFleets_Refresh([it]));
        // The enemy is read from the chosen fleet itself, so that the two belong together in the
        // request.
        Add(() => patrol, it => CruiseFleets_Sail(it, it.cruiseEnemy));
        Add(() => patrol, it => CruiseFleets_Return(it, it.cruiseEnemy, by.Rewards()));
        Add(() => patrol, it => CruiseFleets_GivpUp(it, it.cruiseEnemy, by.Below(9), by.Below(2)));
        Add(() => patrol, it => CruiseFleets_BattlePlayStart(it, it.cruiseEnemy, by.Below(3)));
        Add(() => patrol, it => CruiseFleets_BattlePlayReset(it));
        Add(() => patrol, it => CruiseFleets_PushScore([it], by.Coin()));
        Add(() => patrol, it => CruiseEnemies_PreparePVE(it, it.cruiseEnemy, QXCruiseMode.Normal, new() { nameKey = by.Word() }));
        Add(() => patrol, it => CruiseEnemies_Clear(it, it.cruiseEnemy));
        Add(() => patrol, it => Mission_FastFight("Cruise", 0, 1, "", 1, by.Rewards(), by.Item(), by.Below(3), it, by.Upto(9), null));
        // Places a ship and a design in the fleet locally and sends the fleet afterwards. The two
        // slots are drawn separately and can coincide.
        Add(() => patrol, it =>
        {
            it.LM_SetUnitInUse(by.Ship().name, by.Below(5));
            it.LM_SetCustomUnitInUse(design?.id ?? 0, by.Below(5));
            return CruiseFleets_PushUnit([it]);
        });
    }

    /// <summary>
    /// The team is the fixed fleet with the id 1, so these moves need no choice of a target and
    /// must not run before that fleet exists.
    /// </summary>
    private void AddTeam()
    {
        Add(() => P5v5Fleet_Refresh(team, now));
        Add(() => P5v5Fleet_Publish(team, by.Coin()));
        Add(() => P5v5Fleet_Unpublish(team, by.Coin()));
        Add(() => P5v5Fleet_PushScore([team], by.Coin()));
        Add(() => P5v5Fleet_BattlePlayReset(team));
        Add(() =>
        {
            // SlotCount bounds the draw to the slots that a team has, and 0 again stands in when
            // there is no design.
            team.LM_SetCustomUnitInUse(design?.id ?? 0, by.Below(DataP5v5Fleet.SlotCount));
            return P5v5Fleet_PushUnit([team]);
        });
    }
}
