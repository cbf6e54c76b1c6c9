-- What the screens after all battles share: they settle the battle, show its rewards, and let the player go once the server knows of it.
ResultScreen = {}

--- A class for a screen with the children Window/Loot and Window/Rewards. `Settle` returns the rewards; `screen:Describe` shows the rest;
--- `screen.sound`, if any, is heard with it.
function ResultScreen.Class(Settle)
    local screen = Lobby.Class()

    function screen:ResultSettlement() self.rewards = Settle() end

    function screen:Show()
        if self.sound then QXAudioPlayer.PlayOneShot(self.sound) end
        self.object:SetActive(true)
        self.window = self.object:Find("Window")
        local rewards, list = self.rewards or {}, self.window:Find("Rewards")
        self.window:Find("Loot"):SetActive(#rewards > 0)
        list:SetActive(#rewards > 0)
        list:Get(RewardGridListPanel):Show(rewards)
        self:Describe()
    end

    --- Writes into Window/Message; a battle that was lost to the clock says so instead.
    function screen:Tell(text, isLost)
        local isTimeOut = isLost and QXBattle.gameTimer > QXBattle.gameTime
        Lobby.Write(self.window:Find("Message"), isTimeOut and KestLocalization.GetUI("BattleResult", "TimeOut") or text)
    end

    -- The lobby would take a battle whose report was lost with the connection for a defeat.
    function screen:Leave(way)
        if self.isLeaving then return end
        self.isLeaving = true
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick)
        BattleReport.WhenSettled(way)
    end
    return screen
end
