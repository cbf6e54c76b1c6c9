namespace Game;

/// <summary>What the suggestions do to one part of a custom unit.</summary>
public static class CorePartOper
{
    /// <summary>Why a part stops short of the level that it was to reach.</summary>
    [Flags]
    public enum LevelUpLimitType { None = 0, ByMoney = 2, ByPower = 4 }

    /// <summary>How many levels a part can gain, with the money and power that other level-ups leave.</summary>
    /// <param name="maxLevelAdd">0 or less for as many as the base allows.</param>
    public static bool CalcLevelUp(
        CustomUnit unit, DataPart dataPart, int maxLevelAdd, int moneyCostAccumulated, int powerUseAccumulated,
        out int levelAdd, out int moneyCost, out int powerCostAdd, out LevelUpLimitType limitType, bool onlyLevelUpWithoutLock)
    {
        levelAdd = moneyCost = powerCostAdd = 0;
        limitType = LevelUpLimitType.None;
        if (onlyLevelUpWithoutLock && dataPart.isLock) return false;
        var wanted = LevelsAhead.Of(dataPart, maxLevelAdd);
        while (levelAdd < wanted)
        {
            var level = dataPart.level + levelAdd;
            var price = dataPart.GetLevelUpMoneyCost(level);
            var power = dataPart.GetPowerCost(level + 1, dataPart.star) - dataPart.powerCost;
            if (price > QXWorldData.account.money - moneyCostAccumulated - moneyCost) limitType = LevelUpLimitType.ByMoney;
            else if (power > unit.leftPower - powerUseAccumulated) limitType = LevelUpLimitType.ByPower;
            if (limitType != LevelUpLimitType.None) break;
            levelAdd++;
            moneyCost += price;
            powerCostAdd = power;
        }
        return levelAdd > 0;
    }

    /// <summary>Puts a free part into a slot; what was there goes back to the warehouse.</summary>
    /// <returns>Null when the part can't be installed; the slot then keeps what it has.</returns>
    public static Part? Install(CustomUnit unit, Slot slot, DataPart installPart, bool saveAndRecalcAtOnce)
    {
        if (installPart.isInstalled || !installPart.isValid || Part.CreateSinglePartForShow(installPart) is not { } part) return null;
        if (slot.partPlugin.Living() is { } old)
        {
            QXWorldData.parts.Get(old.id)?.installOn = 0;
            old.PlugOut();
            EngineObject.Destroy(old.sceneObject);
        }
        part.PlugIn(slot);
        LayerManager.SetLayer(part.sceneObject, slot.sceneObject.layer);
        installPart.installOn = unit.customUnitId;
        if (!saveAndRecalcAtOnce) return part;
        unit.SaveSlots();
        unit.Recalc();
        return part;
    }
}
