-- What a won endless level adds to the report of its battle.
EndlessSettlement = {}

--- The reward of a level beside its loot.
function EndlessSettlement.Medals(level)
    return RewardPlayerItem("EndlessWinPoint", ConfigBattleQXDrop._.QuestEndlessWinPoint:GetInt(level, 0))
end

--- Records the level, and draws the next one.
function EndlessSettlement.AddWin(level, body)
    QXWorldData.endless:AS_MissionComplete(level, EndlessSettlement.Medals(level).amount, body)
    QXWorldData.endless:GenNextLevel()
end
