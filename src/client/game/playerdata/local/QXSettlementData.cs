using System.Xml.Serialization;

namespace Game;

/// <summary>The settlements that passed missions have won. They earn money on the device until the player collects it.</summary>
[XmlRoot("QXSettlementData")]
public class QXSettlementData
{
    /// <summary>The state in which the server counts the collections, and keeps until when the last one has paid.</summary>
    public const string stateName = "SettlementCollections";

    private const string saveName = "QXSettlement";

    public List<Settle> settlements = [];

    /// <summary>Until when their earnings have been counted.</summary>
    public DateTime lastMoneyAdd = KestDateTime.NO_INIT_DATETIME;

    /// <summary>How many collections the server had counted when this was saved.</summary>
    public int collections;

    /// <summary>False while the server hasn't confirmed a collection; the save then keeps the money.</summary>
    [XmlIgnore] public bool isDataValid = true;

    /// <summary>One settlement.</summary>
    public class Settle
    {
        /// <summary>The mission that wins it.</summary>
        [XmlAttribute] public int missionId;

        [XmlAttribute] public bool isOn;

        /// <summary>What waits to be collected, and what comes in an hour.</summary>
        [XmlAttribute] public int money, moneyAdd;

        private float mostMoney => ConfigMisc._.SettlementMaxHoursAccumulate * moneyAdd;

        public bool IsMax() => money >= mostMoney;

        internal void Earn(double minutes)
        {
            var earned = Math.Ceiling(minutes * moneyAdd / TimeSpan.MinutesPerHour);
            money = Numbers.Truncate(Math.Min(money + earned, mostMoney));
        }
    }

    /// <summary>What is saved in the current slot, or the settlements of a new player.</summary>
    public static QXSettlementData Load()
    {
        var saved = KestXmlSavingFile.Exists(saveName) ? KestXmlSavingFile.LoadData<QXSettlementData>(saveName) : null;
        var table = KestResourceLoad.LoadXmlData<QXSettlementData>($"Data/Init/{saveName}") ?? new();
        var data = saved ?? table;
        data.TakeIncomeFrom(table);
        if (saved is null) data.lastMoneyAdd = KestNetworkTime.time;
        // A collection whose answer was lost has been paid all the same.
        if (saved is null || data.collections != QXWorldData.states.GetInt(stateName)) data.SaveAsCollected();
        return data;
    }

    /// <summary>The save may be older than the income in the table.</summary>
    private void TakeIncomeFrom(QXSettlementData table)
    {
        foreach (var settle in settlements)
            settle.moneyAdd = table.settlements.Find(entry => entry.missionId == settle.missionId)?.moneyAdd ?? settle.moneyAdd;
    }

    public void Save()
    {
        if (isDataValid) KestXmlSavingFile.SaveIfPossible(this, saveName);
    }

    public bool HasSettlement() => settlements.Exists(settle => settle.isOn);

    /// <summary>Whether one of them holds the earnings of an hour.</summary>
    public bool HasMoneyAmount() => settlements.Exists(settle => settle.isOn && settle.money >= settle.moneyAdd);

    public bool IsSettlement(int missionId) => settlements.Exists(settle => settle.missionId == missionId && IsWon(settle));

    public void Refresh() => Check();

    /// <summary>Opens the settlements of passed missions and counts what they have earned.</summary>
    public void Check()
    {
        if (!KestNetworkTime.isStateOK || !isDataValid || !settlements.Exists(IsWon)) return;
        var hasOpened = OpenWon();
        if (Earn() || hasOpened) Save();
    }

    private static bool IsWon(Settle settle) => QXWorldData.missionPass.IsPassNormal(settle.missionId);

    private bool OpenWon()
    {
        var hasOpened = false;
        foreach (var settle in settlements)
            if (!settle.isOn && IsWon(settle)) settle.isOn = hasOpened = true;
        return hasOpened;
    }

    /// <returns>Whether the clock has moved; it does so in whole steps.</returns>
    private bool Earn()
    {
        // Only a wrong clock can have counted earnings that are still to come.
        if (lastMoneyAdd.IsNoInitTime() || lastMoneyAdd > KestNetworkTime.time)
        {
            lastMoneyAdd = KestNetworkTime.time;
            return true;
        }
        double step = ConfigMisc._.SettlementNextMinuts;
        var minutes = Math.Floor((KestNetworkTime.time - lastMoneyAdd).TotalMinutes / step) * step;
        if (minutes <= 0) return false;
        lastMoneyAdd = lastMoneyAdd.AddMinutes(minutes);
        foreach (var settle in settlements.Where(settle => settle.isOn)) settle.Earn(minutes);
        return true;
    }

    public KestRequest CollectMoney(bool isDouble)
    {
        var open = settlements.FindAll(settle => settle.isOn);
        var total = open.Sum(settle => settle.money);
        open.ForEach(settle => settle.money = 0);
        isDataValid = false;
        var pay = new AccountChange(AccountType.Money, isDouble ? total * 2 : total);
        return DataAPI.Settlement_Collect(pay, isDouble).AddRspSucc(_ => SaveAsCollected());
    }

    private void SaveAsCollected()
    {
        settlements.ForEach(settle => settle.money = 0);
        collections = QXWorldData.states.GetInt(stateName);
        // A save that is older, as a full disk leaves it, would earn the hours before the collection again.
        var paidUntil = KestDateTime.TimestampToDateTime(QXWorldData.states.GetStr(stateName));
        if (lastMoneyAdd < paidUntil) lastMoneyAdd = paidUntil;
        isDataValid = true;
        Save();
    }
}
