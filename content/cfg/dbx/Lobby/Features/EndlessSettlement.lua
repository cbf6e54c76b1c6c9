-- What a won endless level adds to the report of its battle.
EndlessSettlement = {}

-- Records the level and its medals, and draws the next level. Returns the number of medals.
function EndlessSettlement.AddWin(level, body)
    local medals = ConfigBattleQXDrop._.QuestEndlessWinPoint:GetInt(level, 0)
    QXWorldData.items:AS_Add(PlayerItemChange("EndlessWinPoint", medals), body)
    QXWorldData.endless:AS_MissionComplete(level, medals, body)
    QXWorldData.endless:GenNextLevel()
    return medals
end
