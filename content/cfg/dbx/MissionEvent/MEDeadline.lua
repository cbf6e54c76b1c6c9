-- Ends a battle against giants at the time that its mission names for a defeat, so that one that can't be won doesn't drag on.
-- Its line: Lua_MEDeadline
require("Class")

MEDeadline = Class()

local firstWarningAt, minute = 5, 60

function MEDeadline.New(class) return setmetatable({ warnAt = firstWarningAt }, class) end

function MEDeadline:OnStart(mission)
    self.limit = mission.quest.loseQuestParam2
    QXBattle.gameTime = self.limit
end

function MEDeadline:OnUpdate()
    if QXBattle.gameTimer < self.warnAt then return end
    local isFirst = self.warnAt == firstWarningAt
    KestMsgScrollManager.ShowMsg(KestLocalization.FormatScene("EventDeadline", isFirst and math.floor(self.limit / minute) or 1))
    self.warnAt = isFirst and self.limit - minute or math.huge
end
