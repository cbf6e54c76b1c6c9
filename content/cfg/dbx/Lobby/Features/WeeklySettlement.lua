-- Asks the server whether the week of cruises and attacks has ended, and closes both modes while it settles them.

local function SetSettling(isSettling)
    if isSettling == DataCruiseFleetList.serverStateWeekGenericSettle then return end
    DataCruiseFleetList.serverStateWeekGenericSettle = isSettling
    DataP5v5FleetList.serverStateWeekGenericSettle = isSettling
    KestFramework.KestFacade.instance:SendMessageCommand("ServerStateWeekGenericSettleChange", isSettling)
end

local function OnAnswer(request)
    if KestJSONObjectReader.ReadBool(request.dataRsp, "weekEnded") then
        QXWorldData.cruiseFleets:DTRL_OnEvent_SettleStart()
        QXWorldData.cruiseEnemies:DTRL_OnEvent_SettleStart()
        QXWorldData.p5v5Fleets:DTRL_OnEvent_SettleStart()
    end
    SetSettling(KestJSONObjectReader.ReadBool(request.dataRsp, "weekGenericSettle"))
end

local isDue = false
Lobby.On("Minute", function() isDue = true end)
Lobby.On("Second", function()
    isDue = isDue or DataCruiseFleetList.serverStateWeekGenericSettle
    -- Requests that pile up block the player's clicks.
    if not isDue or GameClient.isInWaiting then return end
    isDue = false
    DataAPI.ServerState_Get():AddRspSucc(OnAnswer)
end)
